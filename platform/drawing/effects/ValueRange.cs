namespace Stage;

/// <summary>A value drawn anew for each particle.</summary>
public readonly record struct ValueRange(float From, float To)
{
    public static implicit operator ValueRange(float value) => new(value, value);

    public static implicit operator ValueRange((float From, float To) range) => new(range.From, range.To);
}
