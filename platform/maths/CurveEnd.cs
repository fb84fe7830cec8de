namespace Stage;

/// <summary>How a curve continues before its first and after its last point.</summary>
public enum CurveEnd
{
    Hold,
    Repeat,
    PingPong,
}
