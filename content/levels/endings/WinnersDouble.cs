namespace GameContent;

/// <summary>
/// A winner who is shown in place of the character that hit the target. He comes out unharmed and lands while the target bursts
/// behind him. The real vehicle and its ragdoll go on unseen and end the run as usual.
/// </summary>
internal sealed class WinnersDouble : Winner
{
    /// <summary>Camera position before the winner lands: in front of him, at his own height.</summary>
    private static readonly Shot Before = new(new(3.8f, 0.35f, 5.1f), new(0, 0.75f, 0.2f), 50, 4);

    /// <summary>On the result screen: height of the camera above a winner who sits on a vehicle, in metres.</summary>
    private const float ResultCameraHeight = 0.05f;

    /// <summary>On the result screen: additional distance of the camera from a winner who sits on a vehicle, in metres.</summary>
    private const float ResultCameraDistance = 1.5f;

    /// <summary>Whether the target is turned around for the camera behind it, because only the target's front is painted.</summary>
    public bool turnsTarget;

    /// <summary>How fast the camera moves to its final place after the winner has landed, in complete moves per second.</summary>
    private const float CameraRate = 2.5f;

    /// <summary>The winner's velocity out of the target, in metres per second.</summary>
    private static readonly Vector3 JumpVelocity = new(0, 4, 10);

    /// <summary>Height of the winner's hips above his feet, in metres.</summary>
    private const float HipHeight = 0.9f;

    /// <summary>Height above the winner's feet at which the camera looks, in metres.</summary>
    private const float LookHeight = 0.65f;

    public SceneObject look = null!;

    /// <summary>
    /// The winner's figure without his vehicle, shown if he was thrown off before the hit. Null if he looks the same either way.
    /// </summary>
    public SceneObject? onFoot;

    /// <summary>Limbs of the winner's figure without a vehicle.</summary>
    public Transform[] limbsOnFoot = [];

    /// <summary>
    /// If the rider is farther than this from his vehicle, in metres, he was already thrown off before the hit. A rider who is only thrown
    /// off by the hit is still closer.
    /// </summary>
    private const float ThrownOffDistance = 6;

    /// <summary>
    /// The winner flies through the target and appears this far beyond its front, in metres for a target of size 1. By then he has passed
    /// the whole target, and nothing blocks the camera.
    /// </summary>
    public float exitDistance = 15;

    public Shot fallingShot = Before;

    /// <summary>
    /// Shots that also show the whole target behind the winner, before and after he lands. Null if the target needn't be in the frame.
    /// </summary>
    public (Pair Falling, Pair Down)? withTarget;

    /// <summary>The shot of the winner and the target behind him during the result screen.</summary>
    public Pair resultShot = new(new(0, -0.1f), 7.4f, new(0, -0.02f), 58, 3);

    /// <summary>Direction from which the winner is seen after he lands, in degrees: 0 from the front, 90 from his right.</summary>
    public float seenFrom = 37;

    private readonly List<Renderer> _others = [];
    private float _seenLanded;
    private Transform? _thrown;

    /// <summary>The point that the camera looks at.</summary>
    public Vector3 Place => Feet + new Vector3(0, LookHeight, 0);

    /// <summary>Creates the winner. Add his visible parts as children of `look`.</summary>
    public static WinnersDouble Put(SceneBuilder s, RearWheelDrive vehicle, bool rides)
    {
        var winner = s.Object("Winner", vehicle.Object).Add<WinnersDouble>();
        winner.rides = rides;
        winner.look = s.Object("Look", winner.Object);
        winner.look.SetActive(false);
        return winner;
    }

    protected override void OnFirstFrame()
    {
        Above<RearWheelDrive>()!.Object.AllBelow(_others, inactive: true);
        _others.RemoveAll(AllBelow<Renderer>(inactive: true).Contains);
    }

    /// <summary>Returns the camera position for this frame. Call this method exactly once per frame.</summary>
    public Shot Seen(PageFraming page)
    {
        _seenLanded = Maths.MoveTowards(_seenLanded, HasLanded ? 1 : 0, CameraRate * Time.RealDelta);
        if (withTarget is var (inAir, down) && SceneTarget.Ins.OrNone() is { } target && CameraMove.Instance is { Cam: var camera })
            return inAir
                .Toward(down, _seenLanded)
                .Toward(resultShot, page.Toward(0, 1))
                .Of(Bullseye.MiddleOf(target) - Place, camera.Aspect);
        var landed = rides
            ? page.Of(Before, ResultCameraHeight, ResultCameraDistance)
            : FullLength.From(seenFrom, page).Moved(new(0, -LookHeight, 0));
        return fallingShot.Toward(landed, _seenLanded);
    }

    protected override (Vector3 Feet, Vector3 Speed) Rise()
    {
        // Remove the usual winner. Otherwise two winners would be visible.
        Above<RearWheelDrive>()?.happyEndingObject = null;
        foreach (var other in _others)
            other.OrNone()?.Enabled = false;
        if (onFoot != null && IsThrownOff)
        {
            look = onFoot;
            bones = limbsOnFoot;
            rides = false;
            wheelieAngle = 0;
        }
        Transform.SetParent(null);
        look.SetActive(true);
        var feet = (CameraMove.Instance?.target.OrNone()?.Position ?? Transform.Position) - new Vector3(0, HipHeight, 0);
        if (SceneTarget.Ins.OrNone() is not { } target)
            return (feet, JumpVelocity);
        if (turnsTarget && target.shatterParent.OrNone() is { } pieces)
            Turn(pieces, Bullseye.MiddleOf(target));
        if (Search.First<WinnersStage>() is not { } stage)
        {
            var exit = target.EndPos.Z + exitDistance * target.Transform.Scale.Y;
            return (new Vector3(feet.X, Math.Max(feet.Y, 0), Math.Max(feet.Z, exit)), JumpVelocity);
        }
        if (RagdollController.Ins is { ragdollMainRigid: { } body } thrown)
        {
            thrown.EnablePhysicRagdoll();
            thrown.ragdollObject.OrNone()?.SetActive(false);
            _thrown = body.Transform;
        }
        return stage.Open(target);
    }

    private static bool IsThrownOff =>
        Search.First<RagdollSimpleController>() is { physicEnabled: true, mainRigid: { } rider, myVehicleRigid: { } vehicle }
        && Vector3.Distance(rider.Position, vehicle.Position) > ThrownOffDistance;

    private static void Turn(Transform pieces, Vector3 middle)
    {
        var around = Maths.FromEuler(0, 180, 0);
        foreach (var piece in pieces.Children)
            piece.SetPose(middle + Vector3.Transform(piece.Position - middle, around), around * piece.Rotation);
    }

    // Move the hidden ragdoll along with the winner, because other components read the character's position from it. Otherwise it would
    // stay at the target, far from the stage.
    protected override void LateStep() => _thrown.OrNone()?.Position = Place;
}
