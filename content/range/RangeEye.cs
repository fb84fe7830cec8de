namespace GameContent;

/// <summary>Has the scale, the villain and the stuntman side by side, and goes after him when he was struck.</summary>
internal sealed class RangeEye : Component
{
    /// <summary>From his feet, until he is thrown.</summary>
    private static readonly Shot Waits = new(new(-0.9f, 1.3f, -4.2f), new(-0.68f, 0.95f, 0), 55, -5);

    /// <summary>The same as soon as the scale is stopped: what will strike him comes into the picture beside it.</summary>
    private static readonly Shot Strikes = new(new(-0.7f, 1.3f, -4.2f), new(-0.3f, 1, 0), 66, -4);

    /// <summary>Of the way there, each second.</summary>
    private const float Turning = 5;

    /// <summary>Of the way from there to the flight's view, each second.</summary>
    private const float Leaving = 1.3f;

    private static readonly Vector3 InFlight = new(-1, 1.6f, -3.6f);

    // Degrees around the winner from which he is seen, with the villain beside him and the castle behind both; metres beside him that are in the middle of the picture, and how soon the eye comes there.
    private const float From = 161, Beside = 0.3f, Rate = 1.8f;

    /// <summary>From low behind him, with the villain's tower before him.</summary>
    private static readonly Vector3 AfterFall = new(1.5f, 1.5f, -4.2f);

    /// <summary>Of the point it looks at, above his middle: what he flies over is in the picture.</summary>
    private const float After = -0.1f;

    /// <summary>The same while the result is shown: he lies in the gap that the page leaves.</summary>
    private const float OnPage = -0.8f;

    /// <summary>Metres over the platform.</summary>
    private const float Headroom = 2;

    /// <summary>Metres a second of one who goes on no more.</summary>
    private const float Still = 3;

    private readonly PageFraming _page = new();
    private Vector3 _offset = InFlight;
    private float _height = After;
    private float _struck, _left, _won;

    public static Camera Build(SceneBuilder s)
    {
        var eye = s.Object("Camera", at: new Vector3(-3, 14, -12));
        eye.Tag = Camera.MainTag;
        var camera = eye.Add<Camera>();
        (camera.Far, camera.FieldOfView) = (3000, 66);
        eye.Add<RangeEye>();
        return camera;
    }

    protected override void LateStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } plate)
            return;
        var thrown = plate.ragdollController.OrNone() is { physicRagdollEnabled: true };
        if (thrown)
            _offset = Maths.Lerp(_offset, Lies(plate.ragdollController!) ? AfterFall : InFlight, Time.Delta * 1.5f);
        var followed = plate.ragdollController.OrNone() is { ragdollEnabled: true, Target: { } body } ? body : plate.Transform;
        var at = followed.Position;
        var place = at + _offset;
        // Not down through the platform that he was thrown from.
        if (place.Z < RangeLevel.Edge)
            place.Y = Math.Max(place.Y, RangeLevel.Platform + Headroom);
        Transform.Position = place;
        _height = Maths.Lerp(_height, !thrown || GameManager.inGameplay ? After : OnPage, Time.Delta * 3);
        Transform.LookAt(at + new Vector3(0, _height, Math.Min(_offset.Z / InFlight.Z, 1)));
        Scenes.Active.Lighting.ShadowFocus = followed;
        if (thrown)
            _left += Leaving * Time.Delta;
        if (_left < 1 && StartingPlayerLocation.Instance.OrNone() is { } start)
            Wait(start.Transform.Position);
        if (GameManager.win && Search.First<FallenWinner>() is { } winner)
            Show(winner.Feet);
    }

    /// <param name="feet">Of who waits there.</param>
    private void Wait(Vector3 feet)
    {
        _struck = Maths.MoveTowards(_struck, GameManager.inGameplay ? 1 : 0, Turning * Time.Delta);
        var (part, shot, camera) = (Maths.Soften(_left), Waits.Toward(Strikes, _struck), Get<Camera>()!);
        Transform.SetPose(Maths.Lerp(feet + shot.Eye, Transform.Position, part), Maths.Slerp(shot.Rotation, Transform.Rotation, part));
        camera.Zoom = Maths.Lerp(camera.ZoomTo(shot.View), 1, part);
    }

    private void Show(Vector3 winner)
    {
        _page.Follow();
        _won = Maths.MoveTowards(_won, 1, Rate * Time.RealDelta);
        var (shot, part, camera) = (FullLength.From(From, _page, Beside), Maths.Soften(_won), Get<Camera>()!);
        Transform.SetPose(Maths.Lerp(Transform.Position, winner + shot.Eye, part), Maths.Slerp(Transform.Rotation, shot.Rotation, part));
        camera.Zoom = Maths.Lerp(1, camera.ZoomTo(shot.View), part);
    }

    /// <summary>It is over, or he lies somewhere.</summary>
    private static bool Lies(RagdollController character) =>
        !GameManager.inGameplay || character is { ragdollMainRigid: { } body } && body.Position.Z > RangeLevel.Edge && body.Velocity.Length() < Still;
}
