namespace GameContent;

/// <summary>
/// Follows a flying hero from low behind him, so that the player sees where he flies. Also stays with him after a crash,
/// when the camera rig would otherwise turn away and look down from high above.
/// </summary>
internal sealed class ChaseView : CameraControl
{
    /// <summary>
    /// How fast the camera follows a tumbling hero, in metres per second for each metre that it lags behind. It is slow enough that his
    /// bounces don't shake the picture.
    /// </summary>
    private const float FollowRate = 9;

    /// <summary>How fast the camera changes from one shot to the next, in complete changes per second.</summary>
    private const float BlendRate = 2.4f;

    /// <summary>
    /// A hero whose Z position is larger than this, in metres, has left the place where he waits. Z is 0 at the edge that he jumps off.
    /// </summary>
    private const float EdgeLeft = -1.2f;

    /// <summary>
    /// Minimum height of the camera above the edge that the hero jumps off, in metres. It keeps the camera out of the ground until the
    /// camera has passed the edge.
    /// </summary>
    private const float HeightOverEdge = 2.2f;

    /// <summary>Once the camera is this far past the edge from which the hero jumps, in metres, it may descend below the edge.</summary>
    private const float EdgeEnd = 1.2f;

    /// <summary>Speed at which the camera may descend once it is past the edge from which the hero jumps, in metres per second.</summary>
    private const float DescentSpeed = 70;

    /// <summary>
    /// Largest angle of the hero below the middle of the frame, in degrees. The hero falls faster than the camera, which at first has to
    /// stay above the edge that he jumped off.
    /// </summary>
    private const float LowestInFrame = 15;

    /// <summary>Height above the camera at which the search for the ground starts, in metres.</summary>
    private const float GroundSearchHeight = 12;

    /// <summary>
    /// The shot of a hero who lies in front of the wall below his target. A closer camera would show nothing but the
    /// wall.
    /// </summary>
    private static readonly Shot BeforeWall = new(new(1.9f, 1.5f, -5), new(0.1f, 2.3f, 3), 78, 4);

    /// <summary>If a fallen hero is closer to a wall than this, in metres, the camera uses the shot <see cref="BeforeWall"/>.</summary>
    private const float WallDistance = 6;

    /// <summary>Angles around the hero at which the camera looks for a free line of sight, in degrees, best first.</summary>
    private static readonly float[] DetourAngles = [0, 40, -40, 80, -80, 120, -120, 180];

    public CameraMove rig = null!;
    public FlightShots shots = null!;

    private readonly Surroundings _around = new();

    /// <summary>
    /// Whether the camera is behind the hero. This is already true during the run-up, and while he waits for the player to touch the
    /// screen.
    /// </summary>
    public bool IsBehind { get; private set; }

    private float _behindBlend, _fallenBlend, _airBlend, _turn, _wallBlend, _detour;
    private Vector3 _smoothPosition;
    private float _lowestY = float.NegativeInfinity;
    private float _raisedBy;

    public override CameraOrder Order => CameraOrder.Follow;

    public override void CameraStep()
    {
        var camera = rig.Cam.Transform;
        var mount = rig.Cam.Transform.Parent!;
        mount.LocalPosition = Vector3.Zero;
        mount.LocalRotation = Quaternion.Identity;
        var hero = NewCarCounterManager.Instance?.CarScript.OrNone()?.ragdollController.OrNone();
        var hasFallen = hero is { physicRagdollEnabled: true };
        IsBehind =
            hero is { ragdollEnabled: true } && (IsBehind || hasFallen || hero.isRunningStage || hero.Transform.Position.Z > EdgeLeft);
        _behindBlend = Maths.MoveTowards(_behindBlend, IsBehind ? 1 : 0, BlendRate * Time.Delta);
        _fallenBlend = Maths.MoveTowards(_fallenBlend, hasFallen ? 1 : 0, BlendRate * Time.Delta);
        _airBlend = Maths.MoveTowards(_airBlend, hero is { isRunningStage: true } ? 0 : 1, BlendRate * Time.Delta);
        var part = Maths.Soften(_behindBlend);
        var fall = Maths.Soften(_fallenBlend);
        var behind = shots.RunUp is { } run ? run.Toward(shots.Behind, _airBlend) : shots.Behind;
        var seen = rig.Cam.FieldOfView;
        rig.Cam.Zoom = rig.Cam.ZoomTo(
            Maths.Lerp(seen, Maths.Lerp(behind.View, Maths.Lerp(shots.Fallen.View, BeforeWall.View, _wallBlend), fall), part)
        );
        if (rig.target.OrNone() is not { } followed)
            return;
        _turn = Maths.Lerp(_turn, hasFallen ? Standpoints.TurnToTarget(followed.Position) : 0, BlendRate * Time.Delta);
        var fallen = Fallen(followed.Position, hasFallen);
        _smoothPosition = hasFallen
            ? Maths.Lerp(_smoothPosition, followed.Position, 1 - MathF.Exp(-FollowRate * Time.Delta))
            : followed.Position;
        var place = Maths.Lerp(camera.Position, _smoothPosition + Maths.Lerp(behind.Position, fallen.Position, fall), part);
        if (hero is not { ragdollEnabled: true })
            _lowestY = followed.Position.Y + HeightOverEdge;
        // Let the camera descend at once while the player sees the jump through another shot.
        else if (rig.Get<JumpCloseup>() is { IsShown: true })
            _lowestY = float.NegativeInfinity;
        else if (place.Z > EdgeEnd)
            _lowestY -= DescentSpeed * Time.Delta;
        if (hero is { ragdollEnabled: true })
            place.Y = Math.Max(place.Y, _lowestY) + Raise(place);
        if (part > 0)
            mount.Rotation =
                Maths.Slerp(
                    camera.Rotation,
                    Maths.Slerp((behind with { Roll = behind.Roll + Lean(hero) }).Rotation, fallen.Rotation, fall),
                    part
                ) * Quaternion.Inverse(CameraRig.CameraOnMount);
        if (hero is { ragdollEnabled: true })
            LookDown(mount, camera, _smoothPosition - place, Maths.Lerp(LowestInFrame, shots.FallenLowestInFrame, fall));
        mount.Position += place - camera.Position;
    }

    private Shot Fallen(Vector3 at, bool hasFallen)
    {
        var head = at + Vector3.UnitY;
        _wallBlend = Maths.MoveTowards(
            _wallBlend,
            hasFallen && (_wallBlend > 0 || !_around.IsFree(head, head + WallDistance * Vector3.UnitZ)) ? 1 : 0,
            BlendRate * Time.Delta
        );
        var seen = shots.Fallen.Toward(BeforeWall, _wallBlend);
        if (!hasFallen)
            _detour = 0;
        else if (!_around.IsFree(head, at + Seen(_detour).Position))
        {
            foreach (var angle in DetourAngles)
            {
                _detour = angle;
                if (_around.IsFree(head, at + Seen(angle).Position))
                    break;
            }
        }
        return Seen(_detour);

        Shot Seen(float angle) => seen.Turned(Maths.FromEuler(0, _turn + angle, 0));
    }

    private float Raise(Vector3 place)
    {
        if (shots.SlopeClearance == 0)
            return 0;
        var isLow = Casts.Ray(
            place + GroundSearchHeight * Vector3.UnitY,
            -Vector3.UnitY,
            out var ground,
            GroundSearchHeight + shots.SlopeClearance,
            RearWheelDrive.WaterAndDefaultLayerMask,
            triggers: false
        );
        _raisedBy = Maths.Lerp(
            _raisedBy,
            isLow ? GroundSearchHeight + shots.SlopeClearance - ground.Distance : 0,
            1 - MathF.Exp(-FollowRate * Time.Delta)
        );
        return _raisedBy;
    }

    private float Lean(RagdollController? hero) => shots.RollPerSpeed == 0 || hero == null ? 0 : shots.RollPerSpeed * hero.velocity.X;

    private static void LookDown(Transform mount, Transform camera, Vector3 toHero, float lowest)
    {
        var below = (MathF.Asin(camera.Forward.Y) - MathF.Asin(Maths.Normalise(toHero).Y)) * Maths.ToDegrees - lowest;
        if (below > 0)
            mount.Rotation = Quaternion.CreateFromAxisAngle(camera.Right, below * Maths.ToRadians) * mount.Rotation;
    }
}
