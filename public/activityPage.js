// For the pages of activities: brings links like "ccjs://pay" to the game around them, where no browser would.
{
  const call = (event, address) => {
    if (!address.startsWith('ccjs:') || parent === self) return;
    event.preventDefault();
    parent.postMessage(address, '*');
  };
  document.addEventListener('click', (event) => {
    const link = event.target.closest('a[href]');
    if (link) call(event, link.href);
  });
  // Newer browsers also tell where a script of the page wants to go.
  self.navigation?.addEventListener('navigate', (event) => call(event, event.destination.url));
}
