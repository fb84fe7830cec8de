namespace GameContent;

/// <summary>
/// The camera of levels in which a weapon throws the stuntman at a villain. It shows the power scale, the villain and the stuntman, and
/// then follows the flight.
/// </summary>
internal sealed class RangeCamera : Component
{
    /// <summary>The camera shot before the throw, relative to the stuntman's feet.</summary>
    private static readonly Shot Waiting = new(new(-0.6f, 2.5f, -5.4f), new(0, 0.95f, 0), 45, -5);

    /// <summary>The camera shot after the player has stopped the power scale, with room for the weapon that hits the stuntman.</summary>
    private static readonly Shot AtHit = new(new(-0.6f, 2.4f, -5.2f), new(0, 1.35f, 0), 49, -5);

    /// <summary>Speed of the change to <see cref="AtHit"/>, per second.</summary>
    private const float BlendToHitRate = 5;

    /// <summary>How fast the camera catches up with the thrown stuntman, per second.</summary>
    private const float CatchUpRate = 11;

    /// <summary>Distance from the stuntman's feet up to his hips, in metres.</summary>
    private const float HipHeight = 0.9f;

    /// <summary>How fast the camera changes to <see cref="FlightFrame"/> once the stuntman has been thrown, per second.</summary>
    private const float BlendToFlightRate = 1.3f;

    /// <summary>The camera shot in flight and after a fall: the stuntman with the villain above him.</summary>
    private static readonly PairShot FlightFrame = new(2.3f, 40, Apart: 19);

    /// <summary>The camera stays this far above the platform, in metres.</summary>
    private const float PlatformClearance = 2;

    private readonly CameraFloor _floor =
        new() { platformEnd = RangeLevel.PlatformEdge, platformHeight = RangeLevel.PlatformHeight + PlatformClearance };
    private readonly PageFraming _page = new();
    private TargetHeight? _villain;
    private Vector3 _feet;
    private float _toHit;
    private float _toFlight;

    private TargetHeight? Villain => _villain.OrNone() ?? (_villain = Search.First<TargetHeight>());

    public static Camera Build(SceneBuilder s)
    {
        var place = s.Object("Camera", at: new Vector3(-3, 14, -12));
        place.Tag = Camera.MainTag;
        var camera = place.Add<Camera>();
        camera.Far = 3000;
        camera.FieldOfView = 66;
        place.Add<RangeCamera>();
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
            var shot = FlightFrame.To(villain.Transform.Position + villain.metres * Vector3.UnitY - at, _floor.Height - at.Y);
            _floor.Follow(at + shot.Position);
            Transform.SetPose(at + shot.Position, shot.Rotation);
            camera.Zoom = camera.ZoomTo(shot.View);
        }
        Scenes.Active.Lighting.ShadowFocus = followed;
        if (thrown)
            _toFlight += BlendToFlightRate * Time.Delta;
        if (_toFlight < 1 && StartingPlayerLocation.Instance.OrNone() is { } start)
            Wait(thrown ? followed.Position - HipHeight * Vector3.UnitY : start.Transform.Position, thrown);
        if (GameManager.win && Search.First<BeatenGiant>() is { } beaten)
            Show(beaten);
    }

    /// <param name="feet">Position of the stuntman's feet.</param>
    private void Wait(Vector3 feet, bool thrown)
    {
        feet = _feet = thrown ? Maths.Lerp(_feet, feet, 1 - MathF.Exp(-CatchUpRate * Time.Delta)) : feet;
        _toHit = Maths.MoveTowards(_toHit, GameManager.inGameplay ? 1 : 0, BlendToHitRate * Time.Delta);
        var share = Maths.Soften(_toFlight);
        var shot = Waiting.Toward(AtHit, _toHit);
        var camera = Get<Camera>()!;
        Transform.SetPose(
            Maths.Lerp(feet + shot.Position, Transform.Position, share),
            Maths.Slerp(shot.Rotation, Transform.Rotation, share)
        );
        camera.Zoom = Maths.Lerp(camera.ZoomTo(shot.View), camera.Zoom, share);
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
