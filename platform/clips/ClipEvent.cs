namespace Stage;

/// <summary>Calls a method by its name at a given time of an animation clip, on the object that plays the clip.</summary>
public readonly record struct ClipEvent(float Time, string Operation, int? Argument = null);
