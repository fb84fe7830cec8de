namespace Stage;

/// <summary>Calls an operation of the player's object by name, at a given time of the clip.</summary>
public readonly record struct ClipEvent(float Time, string Operation, int? Argument = null);
