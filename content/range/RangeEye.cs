namespace GameContent;

/// <summary>Has the scale, the villain and the stuntman side by side, and goes after him when he was struck.</summary>
internal sealed class RangeEye : Component
{
    /// <summary>From his feet, until he is thrown.</summary>
    private static readonly Shot Waits = new(new(-0.6f, 2.5f, -5.4f), new(0, 0.95f, 0), 45, -5);

    /// <summary>The same as soon as the scale is stopped: what will strike him comes into the picture beside it.</summary>
    private static readonly Shot Strikes = new(new(-0.6f, 2.4f, -5.2f), new(0, 1.35f, 0), 49, -5);

    /// <summary>Of the way there, each second.</summary>
    private const float Turning = 5;

    /// <summary>How soon the eye comes after him who is thrown, and metres from his feet to his hips.</summary>
    private const float Calm = 11;
    private const float Hips = 0.9f;

    /// <summary>Of the way from there to the flight's view, each second.</summary>
    private const float Leaving = 1.3f;

    /// <summary>As he flies, slides or lies somewhere: the villain stands over him.</summary>
    private static readonly PairShot Duel = new(2.3f, 40, Apart: 19);

    /// <summary>Metres over the platform.</summary>
    private const float Headroom = 2;

    private readonly CameraFloor _floor = new() { platformEnd = RangeLevel.Edge, platformHeight = RangeLevel.Platform + Headroom };
    private readonly PageFraming _page = new();
    private TargetHeight? _villain;
    private Vector3 _feet;
    private float _struck;
    private float _left;

    private TargetHeight? Villain => _villain.OrNone() ?? (_villain = Search.First<TargetHeight>());

    public static Camera Build(SceneBuilder s)
    {
        var eye = s.Object("Camera", at: new Vector3(-3, 14, -12));
        eye.Tag = Camera.MainTag;
        var camera = eye.Add<Camera>();
        camera.Far = 3000;
        camera.FieldOfView = 66;
        eye.Add<RangeEye>();
        return camera;
    }

    protected override void LateStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } plate)
            return;
        var thrown = plate.ragdollController.OrNone() is { physicRagdollEnabled: true };
        var followed = plate.ragdollController.OrNone() is { ragdollEnabled: true, Target: { } body } ? body : plate.Transform;
        var camera = Get<Camera>()!;
        if (thrown && Villain is { } villain)
        {
            var at = _floor.Middle(followed.Position);
            var shot = Duel.To(villain.Transform.Position + villain.metres * Vector3.UnitY - at, _floor.Height - at.Y);
            _floor.Follow(at + shot.Position);
            Transform.SetPose(at + shot.Position, shot.Rotation);
            camera.Zoom = camera.ZoomTo(shot.View);
        }
        Scenes.Active.Lighting.ShadowFocus = followed;
        if (thrown)
            _left += Leaving * Time.Delta;
        if (_left < 1 && StartingPlayerLocation.Instance.OrNone() is { } start)
            Wait(thrown ? followed.Position - Hips * Vector3.UnitY : start.Transform.Position, thrown);
        if (GameManager.win && Search.First<BeatenGiant>() is { } beaten)
            Show(beaten);
    }

    /// <param name="feet">Of who waits there.</param>
    private void Wait(Vector3 feet, bool thrown)
    {
        feet = _feet = thrown ? Maths.Lerp(_feet, feet, 1 - MathF.Exp(-Calm * Time.Delta)) : feet;
        _struck = Maths.MoveTowards(_struck, GameManager.inGameplay ? 1 : 0, Turning * Time.Delta);
        var part = Maths.Soften(_left);
        var shot = Waits.Toward(Strikes, _struck);
        var camera = Get<Camera>()!;
        Transform.SetPose(Maths.Lerp(feet + shot.Position, Transform.Position, part), Maths.Slerp(shot.Rotation, Transform.Rotation, part));
        camera.Zoom = Maths.Lerp(camera.ZoomTo(shot.View), camera.Zoom, part);
    }

    private void Show(BeatenGiant beaten)
    {
        _page.awaitsDial = true;
        _page.Follow();
        var shot = beaten.Seen(_page);
        var camera = Get<Camera>()!;
        Transform.SetPose(beaten.Place + shot.Position, shot.Rotation);
        camera.Zoom = camera.ZoomTo(shot.View);
    }
}
