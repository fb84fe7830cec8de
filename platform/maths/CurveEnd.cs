namespace Stage;

/// <summary>What a curve does outside its keys.</summary>
public enum CurveEnd
{
    Hold,
    Repeat,
    PingPong,
}
