namespace Stage;

/// <summary>At a time of the clip an operation of the player's object is called by name.</summary>
public readonly record struct ClipEvent(float Time, string Operation, int? Argument = null);
