namespace GameContent;

/// <summary>Who flies with his bike, and on without it, is seen from behind on the left of the picture, with what he flies to beside him.</summary>
/// <param name="inSaddle">As long as he sits on it: it is longer than he is wide.</param>
internal abstract class RiderView(Shot inSaddle, Shot onWay) : OwnView
{
    /// <summary>Of the way from the one to the other, each second.</summary>
    private const float Rate = 1.6f;

    private float _off;

    private static bool IsOff => RagdollController.Ins is { IsSteered: true };

    protected override Shot Seen
    {
        get
        {
            var seen = Onrush.Of(inSaddle.Toward(onWay, _off), AtTarget, rig.target);
            // The bike is followed as long as he sits on it: he keeps his place in the picture when he leaves it.
            return RagdollController.Ins is { ragdollEnabled: false } rider && rig.target.OrNone() is { } bike ? seen.Moved(Vector3.Transform(rider.Transform.LocalPosition, bike.Rotation)) : seen;
        }
    }

    protected override bool IsNow => GameManager.inGameplay && NewCarCounterManager.Instance?.CarScript is { afterJump: true } && RagdollController.Ins is { physicRagdollEnabled: false };

    protected virtual Shot AtTarget => Onrush.Beside;

    /// <summary>He leaps before the sky at once.</summary>
    protected override float SwingRate => 4;

    /// <summary>A bike that lies somewhere is none of them.</summary>
    protected override bool LeavesCloseups => !IsOff;

    protected override void FrameStep() => _off = Maths.MoveTowards(_off, IsOff ? 1 : 0, Rate * Time.Delta);
}
