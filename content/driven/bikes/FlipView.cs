namespace GameContent;

/// <summary>
/// Whoever turns over in the air is seen whole before the sky, with his flank to the eye, and beside him what he jumps through next.
/// From the menu on he has his place in the picture, and so has the target.
/// </summary>
internal sealed class FlipView : Component
{
    private static readonly Pair Waiting = new(new(0.18f, 0), 6.8f, new(-0.38f, 0.36f), 53, -3);
    private static readonly Pair OnSlope = new(new(-0.1f, -0.42f), 4.2f, new(0.46f, 0.42f), 84, -5);
    private static readonly Pair Turning = new(new(-0.14f, 0.16f), 5.4f, new(0.54f, -0.24f), 76, 5);

    /// <summary>Right before the target, which is as large as the picture.</summary>
    private static readonly Pair AtPaper = new(new(-0.3f, -0.2f), 4.8f, new(0.16f, 0.1f), 90, 5);

    /// <summary>Whoever comes down before it lies below what he has missed.</summary>
    private static readonly Shot Fallen = new(new(1.8f, 1.3f, -5.4f), new(0.4f, 0.9f, 0), 72, 4);

    // Metres before the target, and where the eye does not turn after it any more.
    private const float From = 70;
    private const float To = 18;
    private const float Passing = 9;

    /// <summary>Above its wheels: around that point it turns.</summary>
    private static readonly Vector3 Middle = new(0, 0.75f, 0);

    /// <summary>
    /// Degrees by which its nose is turned to the target's side of the picture: from straight behind one would see a wheel and a
    /// back.
    /// </summary>
    private const float Flank = 78;

    /// <summary>Of the way there and back, each second.</summary>
    private const float Rate = 4.5f;

    /// <summary>The same for who sets out.</summary>
    private const float SettingOut = 1.2f;

    public CameraMove rig = null!;

    /// <summary>How soon the eye comes after who is thrown off.</summary>
    private const float Calm = 9;

    private float _part = 1;
    private float _drives, _flies, _down;
    private Vector3 _at;

    protected override void LateStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        // A drawn ramp may be steeper than the eye stands above it.
        var isNow =
            vehicle is not null
            && (vehicle.afterJump || !GameManager.liveOps)
            && !GameManager.win
            && rig.cameraState != CameraMove.State.finish;
        _part = Maths.MoveTowards(_part, isNow ? 1 : 0, Rate * Time.Delta);
        if (_part == 0 || vehicle is null)
            return;
        var isDown = vehicle.afterFirstHit || vehicle.isOnWaterHit;
        _drives = Maths.MoveTowards(_drives, GameManager.inGameplay ? 1 : 0, SettingOut * Time.Delta);
        _flies = Maths.MoveTowards(_flies, vehicle.afterJump ? 1 : 0, Rate / 2 * Time.Delta);
        _down = Maths.MoveTowards(_down, isDown ? 1 : 0, Rate * Time.Delta);
        var bike = vehicle.Transform;
        var thrown = isDown && Search.First<RagdollSimpleController>() is { physicEnabled: true, mainRigid: { } rider } ? rider : null;
        var at = thrown?.Position ?? bike.Position + Vector3.Transform(Middle, bike.Rotation);
        // However fast he goes on, he does not leave the eye behind.
        _at = isDown ? Maths.Lerp(_at + (thrown ?? vehicle.Rigid).Velocity * Time.Delta, at, 1 - MathF.Exp(-Calm * Time.Delta)) : at;
        if (!vehicle.afterJump)
            vehicle.Get<Sliding>()?.Show(Maths.Soften(_drives));
        else if (!isDown)
            bike.ShowTurned(_at, Maths.FromEuler(0, Flank, 0));
        var way = SceneTarget.Ins.OrNone() is { } target ? Bullseye.MiddleOf(target) - _at : new Vector3(0, 0, From);
        var pair = Waiting.Toward(OnSlope, _drives).Toward(Turning, _flies).Toward(AtPaper, Maths.InverseLerp(From, To, way.Z));
        var seen = pair.Of(way, rig.Cam.Aspect, Passing).Toward(Fallen, _down).Moved(_at);
        var camera = rig.Cam;
        var eye = rig.Cam.Transform;
        var part = Maths.Soften(_part);
        (eye.Position, eye.Rotation) = (Maths.Lerp(eye.Position, seen.Eye, part), Maths.Slerp(eye.Rotation, seen.Rotation, part));
        camera.Zoom = Maths.Lerp(camera.ZoomTo(camera.FieldOfView), camera.ZoomTo(seen.View), part);
    }
}
