namespace GameContent;

/// <summary>
/// Follows a hero through the air, near and low behind him: from there he sees where he goes. It stays with him when
/// he has touched something; the rig would turn away from him, and see him from far above.
/// </summary>
internal sealed class ChaseView : Component
{
    /// <summary>How soon it comes after one who tumbles: his leaps and bounds are not to shake the picture.</summary>
    private const float Calm = 9;

    /// <summary>Of the way there and back, each second.</summary>
    private const float Rate = 2.4f;

    /// <summary>Metres before the edge: he has left what he stood on.</summary>
    private const float Left = -1.2f;

    /// <summary>Above the edge until it is past that, and how fast it comes down after him then: it must not go through.</summary>
    private const float OverEdge = 2.2f;
    private const float Edge = 1.2f;
    private const float Descent = 70;

    /// <summary>
    /// Degrees that he is below the middle of the picture at most: while the edge keeps the camera up, he falls away from it.
    /// </summary>
    private const float LowestInPicture = 15;

    /// <summary>Metres above the camera in which the ground may be.</summary>
    private const float Depth = 12;

    /// <summary>Who has come to the wall below his target: from so near there would be nothing but that behind him.</summary>
    private static readonly Shot BeforeWall = new(new(1.9f, 1.5f, -5), new(0.1f, 2.3f, 3), 78, 4);

    /// <summary>Metres from there to a wall.</summary>
    private const float NearWall = 6;

    /// <summary>Degrees by which it goes around him where a wall stands between them.</summary>
    private static readonly float[] Ways = [0, 40, -40, 80, -80, 120, -120, 180];

    public CameraMove rig = null!;
    public FlightShots shots = null!;

    private readonly Surroundings _around = new();

    /// <summary>From the first step of a run-up on, even while he stands and waits for the finger.</summary>
    public bool IsBehind { get; private set; }

    private float _part, _fall, _air, _turn, _wall, _aside;
    private Vector3 _at;
    private float _least = float.NegativeInfinity;
    private float _raised;

    // Stands behind the rig on its object, so it has the last word.
    protected override void LateStep()
    {
        var eye = rig.Cam.Transform;
        var mount = rig.Cam.Transform.Parent!;
        mount.LocalPosition = Vector3.Zero;
        mount.LocalRotation = Quaternion.Identity;
        var hero = NewCarCounterManager.Instance?.CarScript.OrNone()?.ragdollController.OrNone();
        var hasFallen = hero is { physicRagdollEnabled: true };
        IsBehind = hero is { ragdollEnabled: true } && (IsBehind || hasFallen || hero.isRunningStage || hero.Transform.Position.Z > Left);
        _part = Maths.MoveTowards(_part, IsBehind ? 1 : 0, Rate * Time.Delta);
        _fall = Maths.MoveTowards(_fall, hasFallen ? 1 : 0, Rate * Time.Delta);
        _air = Maths.MoveTowards(_air, hero is { isRunningStage: true } ? 0 : 1, Rate * Time.Delta);
        var part = Maths.Soften(_part);
        var fall = Maths.Soften(_fall);
        var behind = shots.Run is { } run ? run.Toward(shots.Behind, _air) : shots.Behind;
        var seen = rig.Cam.FieldOfView;
        rig.Cam.Zoom = rig.Cam.ZoomTo(
            Maths.Lerp(seen, Maths.Lerp(behind.View, Maths.Lerp(shots.Fallen.View, BeforeWall.View, _wall), fall), part)
        );
        if (rig.target.OrNone() is not { } followed)
            return;
        _turn = Maths.Lerp(_turn, hasFallen ? Standpoints.TurnToTarget(followed.Position) : 0, Rate * Time.Delta);
        var fallen = Fallen(followed.Position, hasFallen);
        _at = hasFallen ? Maths.Lerp(_at, followed.Position, 1 - MathF.Exp(-Calm * Time.Delta)) : followed.Position;
        var place = Maths.Lerp(eye.Position, _at + Maths.Lerp(behind.Eye, fallen.Eye, fall), part);
        if (hero is not { ragdollEnabled: true })
            _least = followed.Position.Y + OverEdge;
        // Nobody sees it come down meanwhile.
        else if (rig.Get<LeapFront>() is { IsShown: true })
            _least = float.NegativeInfinity;
        else if (place.Z > Edge)
            _least -= Descent * Time.Delta;
        if (hero is { ragdollEnabled: true })
            place.Y = Math.Max(place.Y, _least) + Raise(place);
        if (part > 0)
            mount.Rotation =
                Maths.Slerp(
                    eye.Rotation,
                    Maths.Slerp((behind with { Roll = behind.Roll + Lean(hero) }).Rotation, fallen.Rotation, fall),
                    part
                ) * Quaternion.Inverse(CameraRig.Down);
        if (hero is { ragdollEnabled: true })
            LookDown(mount, eye, _at - place, Maths.Lerp(LowestInPicture, shots.LowestFallen, fall));
        mount.Position += place - eye.Position;
    }

    private Shot Fallen(Vector3 at, bool hasFallen)
    {
        var head = at + Vector3.UnitY;
        _wall = Maths.MoveTowards(
            _wall,
            hasFallen && (_wall > 0 || !_around.IsFree(head, head + NearWall * Vector3.UnitZ)) ? 1 : 0,
            Rate * Time.Delta
        );
        var seen = shots.Fallen.Toward(BeforeWall, _wall);
        if (!hasFallen)
            _aside = 0;
        else if (!_around.IsFree(head, at + Seen(_aside).Eye))
        {
            foreach (var way in Ways)
            {
                _aside = way;
                if (_around.IsFree(head, at + Seen(way).Eye))
                    break;
            }
        }
        return Seen(_aside);

        Shot Seen(float aside) => seen.Turned(Maths.FromEuler(0, _turn + aside, 0));
    }

    private float Raise(Vector3 place)
    {
        if (shots.Clear == 0)
            return 0;
        var isLow = Casts.Ray(
            place + Depth * Vector3.UnitY,
            -Vector3.UnitY,
            out var ground,
            Depth + shots.Clear,
            RearWheelDrive.WaterAndDefaultLayerMask,
            triggers: false
        );
        _raised = Maths.Lerp(_raised, isLow ? Depth + shots.Clear - ground.Distance : 0, 1 - MathF.Exp(-Calm * Time.Delta));
        return _raised;
    }

    private float Lean(RagdollController? hero) => shots.Lean == 0 || hero == null ? 0 : shots.Lean * hero.velocity.X;

    private static void LookDown(Transform mount, Transform eye, Vector3 way, float lowest)
    {
        var below = (MathF.Asin(eye.Forward.Y) - MathF.Asin(Maths.Normalise(way).Y)) * Maths.ToDegrees - lowest;
        if (below > 0)
            mount.Rotation = Quaternion.CreateFromAxisAngle(eye.Right, below * Maths.ToRadians) * mount.Rotation;
    }
}
