namespace GameContent;

/// <summary>How well a tap was timed.</summary>
internal enum TapTiming
{
    Early,
    Late,
    Great,
    Perfect,
}
