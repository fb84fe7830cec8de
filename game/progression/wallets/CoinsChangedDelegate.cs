/*
 * Passes a wallet's amounts before and after a change to subscribers.
 */
namespace Game;

public delegate void CoinsChangedDelegate(uint oldValue, uint newValue);
