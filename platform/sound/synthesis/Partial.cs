namespace Stage;

/// <summary>One tone of a struck body: its pitch against the lowest one, its level, and the seconds until it has died away.</summary>
public readonly record struct Partial(float Ratio, float Level, float Decay);
