namespace GameContent;

/// <summary>
/// From roof to roof the engine comes at the eye for a moment, over the gap between the trains. Nothing is to be done then.
/// </summary>
internal sealed class RoofLeap : OwnView
{
    /// <summary>Seconds of each leap for which it is seen so.</summary>
    private const float Length = 0.7f;

    private static readonly Shot Nearest = new(new(3, 0.7f, 6.3f), new(-0.75f, 1.55f, 0), 66, -12);

    /// <summary>Metres that it comes nearer.</summary>
    private static readonly Vector3 Nearer = new(0, 0, 1.6f);

    private static float Since => RoofRun.Instance?.SinceLeap ?? float.MaxValue;

    protected override Shot Seen => Nearest with { Eye = Nearest.Eye + Nearer * (1 - Since / Length) };

    /// <summary>A short leap leaves no time for it: who is about to come down has to see on what.</summary>
    public static bool IsSeen =>
        GameManager.inGameplay && Since < Length && Since + RoofRun.Instance!.SecondsToRoof > Length + RoofRun.Notice;

    protected override bool IsNow => IsSeen;

    protected override bool IsCut => true;

    protected override bool IsCutBack => true;
}
