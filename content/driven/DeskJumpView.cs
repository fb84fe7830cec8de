namespace GameContent;

/// <summary>Camera for the jump off a drawn ramp. It shows the vehicle with the target above it.</summary>
internal sealed class DeskJumpView : EditionView
{
    private static readonly Pair Both = new(new(-0.25f, -0.05f), 8, new(0.5f, 0.1f), 60, -5);

    protected override Shot Seen => Both.Of(Bullseye.MiddleOf(SceneTarget.Ins!) - RearWheelDrive.WorldPos, rig.Cam.Aspect);

    protected override bool IsNow =>
        GameManager.inGameplay && SceneTarget.Ins.OrNone() is not null && rig.Get<Closeups>() is { Now: Moment.Jump };

    protected override bool IsCut => true;
}
