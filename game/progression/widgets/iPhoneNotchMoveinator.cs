namespace Game;

/// <summary>Marks what must keep clear of a notch. No screen that this build runs on has one.</summary>
public sealed class iPhoneNotchMoveinator : Component;
