namespace Stage;

/// <summary>A point of a curve. Without a weight, one third is used.</summary>
public readonly record struct CurveKey(
    float Time,
    float Value,
    float InTangent = 0,
    float OutTangent = 0,
    float? InWeight = null,
    float? OutWeight = null);
