namespace Stage;

/// <summary>A range from which each particle gets a random value.</summary>
public readonly record struct ValueRange(float From, float To)
{
    public static implicit operator ValueRange(float value) => new(value, value);

    public static implicit operator ValueRange((float From, float To) range) => new(range.From, range.To);
}
