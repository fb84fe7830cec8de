namespace GameContent;

/// <summary>Shows each jump between two trains from the front for a moment. During that moment, the player has nothing to do.</summary>
internal sealed class RoofJumpCloseup : EditionView
{
    /// <summary>How long a jump is shown from the front, in seconds.</summary>
    private const float Duration = 0.7f;

    private static readonly Shot Nearest = new(new(3, 0.7f, 6.3f), new(-0.75f, 1.55f, 0), 66, -12);

    /// <summary>How much nearer the locomotive comes to the camera during the shot, in metres.</summary>
    private static readonly Vector3 Approach = new(0, 0, 1.6f);

    private static float SinceJump => RoofRun.Instance?.SinceJump ?? float.MaxValue;

    protected override Shot Seen => Nearest with { Position = Nearest.Position + Approach * (1 - SinceJump / Duration) };

    /// <summary>
    /// Whether the closeup of the jump is shown. A short jump leaves no time for it, because the player has to see the next roof before
    /// the landing.
    /// </summary>
    public static bool IsSeen =>
        GameManager.inGameplay && SinceJump < Duration && SinceJump + RoofRun.Instance!.SecondsToRoof > Duration + RoofRun.Notice;

    protected override bool IsNow => IsSeen;

    protected override bool IsCut => true;

    protected override bool IsCutBack => true;
}
