/*
 * Signature for handlers that receive the previous and the current state; either can be null.
 */
namespace Palvane;

public delegate void StateSwitchAction(IState? previousActiveState, IState? currentActiveState);
