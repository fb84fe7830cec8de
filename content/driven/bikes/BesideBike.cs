namespace GameContent;

/// <summary>
/// The camera of the menu. It shows the bike from the side, high enough on screen that the player's finger doesn't cover it, with the
/// target in the frame.
/// </summary>
internal sealed class BesideBike : EditionView
{
    private static readonly Pair WithTarget = new(new(0.16f, 0.02f), 7, new(-0.38f, 0.36f), 53, -3);

    protected override Shot Seen =>
        WithTarget.Of(
            SceneTarget.Ins.OrNone() is { } target ? Bullseye.MiddleOf(target) - rig.target!.Position : Vector3.UnitZ,
            rig.Cam.Aspect
        );

    protected override bool IsNow => !GameManager.inGameplay && !GameManager.wasInGameplay;

    protected override bool IsCut => true;
}
