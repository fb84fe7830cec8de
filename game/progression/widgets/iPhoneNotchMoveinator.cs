namespace Game;

/// <summary>Marks what a cut-out at the top of the screen could cover. It does nothing by itself.</summary>
public sealed class iPhoneNotchMoveinator : Component;
