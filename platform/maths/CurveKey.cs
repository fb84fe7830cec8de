namespace Stage;

/// <summary>
/// A point of a curve, with its slope on both sides. The weights tell how far the slope affects the curve; null stands for one third.
/// </summary>
public readonly record struct CurveKey(
    float Time,
    float Value,
    float InTangent = 0,
    float OutTangent = 0,
    float? InWeight = null,
    float? OutWeight = null);
