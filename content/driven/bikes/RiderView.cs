namespace GameContent;

/// <summary>
/// Who flies with his bike, and on without it, is seen from behind on the left of the picture, with what he flies to beside him.
/// </summary>
/// <param name="inSaddle">As long as he sits on it: it is longer than he is wide.</param>
/// <param name="atTarget">It is as large as the picture there.</param>
internal abstract class RiderView(Pair inSaddle, Pair onWay, Pair atTarget) : OwnView
{
    /// <summary>Of the way from the one to the other, each second.</summary>
    private const float Rate = 3.2f;

    // Metres before the target: of the way to how it is seen then, and where the eye does not turn after it any more.
    private const float From = 60, To = 18, Passing = 9;

    private static readonly Vector3 Afar = new(0, 0, 200);

    /// <summary>The way down is between both.</summary>
    private static readonly Pair OnSlope = new(new(-0.28f, -0.2f), 3.8f, new(0.46f, 0.42f), 84, -5);

    private float _off, _air;

    private static bool IsOff => RagdollController.Ins is { IsSteered: true };

    protected override Shot Seen
    {
        get
        {
            var followed = rig.target!;
            // The bike is followed as long as he sits on it: he keeps his place in the picture when he leaves it.
            var rider = RagdollController.Ins is { ragdollEnabled: false } sitting
                ? Vector3.Transform(sitting.Transform.LocalPosition, followed.Rotation)
                : Vector3.Zero;
            var way = (SceneTarget.Ins.OrNone() is { } target ? Bullseye.MiddleOf(target) - followed.Position : Afar) - rider;
            var seen = OnSlope.Toward(inSaddle, _air).Toward(onWay, _off).Toward(atTarget, Maths.InverseLerp(From, To, way.Z));
            return seen.Of(way, rig.Cam.Aspect, Passing).Moved(rider);
        }
    }

    /// <summary>A drawn ramp may be steeper than the eye stands above it.</summary>
    protected override bool IsNow =>
        GameManager.inGameplay
        && (!GameManager.liveOps || NewCarCounterManager.Instance?.CarScript is { afterJump: true })
        && RagdollController.Ins is { physicRagdollEnabled: false };

    protected override bool LeavesSlope => false;

    /// <summary>He leaps before the sky at once.</summary>
    protected override float SwingRate => 4;

    /// <summary>A bike that lies somewhere is none of them.</summary>
    protected override bool LeavesCloseups => !IsOff;

    protected override void FrameStep()
    {
        _off = Maths.MoveTowards(_off, IsOff ? 1 : 0, Rate * Time.Delta);
        _air = Maths.MoveTowards(_air, NewCarCounterManager.Instance?.CarScript is { afterJump: true } ? 1 : 0, Rate * Time.Delta);
    }
}
