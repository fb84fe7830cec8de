namespace GameContent;

/// <summary>Whoever turns over in the air is seen whole, from a side and before the sky, and beside him what he jumps through next.</summary>
internal sealed class FlipView : Component
{
    private static readonly Shot Turning = new(new(2.15f, -0.55f, -4.1f), new(0.85f, 0.1f, 0), 80, 6);

    /// <summary>Right before the target, which is larger than the picture.</summary>
    private static readonly Shot AtPaper = new(new(2.3f, -0.85f, -3.3f), new(0.8f, 0.45f, 0), 94, 6);

    /// <summary>Whoever comes down before it lies below what he has missed.</summary>
    private static readonly Shot Fallen = new(new(1.8f, 1.3f, -5.4f), new(0.4f, 0.9f, 0), 72, 4);

    // Metres before it.
    private const float From = 70;
    private const float To = 18;

    /// <summary>Above its wheels: around that point it turns.</summary>
    private static readonly Vector3 Middle = new(0, 0.75f, 0);

    /// <summary>Of the way there and back, each second.</summary>
    private const float Rate = 4.5f;

    public CameraMove rig = null!;

    /// <summary>How soon the eye comes after who is thrown off.</summary>
    private const float Calm = 9;

    private float _part;
    private float _down;
    private Vector3 _at;

    protected override void LateStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        var isNow = vehicle is { afterJump: true } && GameManager.inGameplay && !GameManager.win && rig.cameraState != CameraMove.State.finish;
        _part = Maths.MoveTowards(_part, isNow ? 1 : 0, Rate * Time.Delta);
        if (_part == 0 || vehicle is null)
            return;
        var isDown = vehicle.afterFirstHit || vehicle.isOnWaterHit;
        _down = Maths.MoveTowards(_down, isDown ? 1 : 0, Rate * Time.Delta);
        var (bike, thrown) = (vehicle.Transform, isDown && Search.First<RagdollSimpleController>() is { physicEnabled: true, mainRigid: { } rider } ? rider : null);
        var at = thrown?.Position ?? bike.Position + Vector3.Transform(Middle, bike.Rotation);
        _at = isDown ? Maths.Lerp(_at, at, 1 - MathF.Exp(-Calm * Time.Delta)) : at;
        var left = SceneTarget.Ins.OrNone() is { } target ? target.EndPos.Z - _at.Z : From;
        var seen = Turning.Toward(AtPaper, Maths.InverseLerp(From, To, left)).Toward(Fallen, _down).Moved(_at);
        var (camera, eye, part) = (rig.Cam, rig.Cam.Transform, Maths.Soften(_part));
        (eye.Position, eye.Rotation) = (Maths.Lerp(eye.Position, seen.Eye, part), Maths.Slerp(eye.Rotation, seen.Rotation, part));
        camera.Zoom = Maths.Lerp(camera.ZoomTo(camera.FieldOfView), camera.ZoomTo(seen.View), part);
    }
}
