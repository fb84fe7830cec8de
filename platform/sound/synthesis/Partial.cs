namespace Stage;

/// <summary>One tone of a struck body: its pitch relative to the lowest tone, its level, and its decay time in seconds.</summary>
public readonly record struct Partial(float Ratio, float Level, float Decay);
