namespace GameContent;

/// <summary>
/// A winner who is seen in place of the one who has hit the target: he comes out of it whole, and lands while it still bursts
/// behind him. What the blow has thrown about goes its own way unseen, and ends the run as ever.
/// </summary>
internal sealed class WinnersDouble : Winner
{
    /// <summary>From his own height, before what he has hit.</summary>
    private static readonly Shot Before = new(new(3.8f, 0.35f, 5.1f), new(0, 0.75f, 0.2f), 50, 4);

    // While the result is shown: metres above who sits on something that the eye looks at, and how much farther away it is.
    private const float PageHeight = 0.05f, PageReach = 1.5f;

    /// <summary>The target has one face only. Nobody has seen it turn around.</summary>
    public bool turnsTarget;

    /// <summary>How soon the eye comes up to who has landed.</summary>
    private const float Rate = 2.5f;

    /// <summary>Metres a second.</summary>
    private static readonly Vector3 Leap = new(0, 4, 10);

    /// <summary>Metres from his hips down to what he lands on.</summary>
    private const float Hips = 0.9f;

    /// <summary>The same up to where the eye looks for him.</summary>
    private const float Middle = 0.65f;

    public SceneObject look = null!;

    /// <summary>
    /// What he looks like in place of that who has been thrown off what he rode, and his limbs; none: that counts for nothing.
    /// </summary>
    public SceneObject? onFoot;
    public Transform[] limbsOnFoot = [];

    /// <summary>Metres from what he rode: who was thrown off only by the hit is not so far away yet.</summary>
    private const float ThrownOff = 6;

    /// <summary>
    /// Metres behind the target's face where he comes out, for each of its size: there all of it is behind him, and nothing
    /// before the lens.
    /// </summary>
    public float through = 15;

    /// <summary>How he is seen until he is down.</summary>
    public Shot falling = Before;

    /// <summary>The same, with what he has come out of whole behind him, and when he is down; none: it may be anywhere.</summary>
    public (Pair Falling, Pair Down)? before;

    /// <summary>How the winner and the target behind him are seen while the result is shown.</summary>
    public Pair onPage = new(new(0, 0.12f), 7.4f, new(0, 0.2f), 58, 3);

    /// <summary>Degrees around him from which he is seen when he stands: 0 ahead, 90 to his right.</summary>
    public float seenFrom = 37;

    private readonly List<Renderer> _others = [];
    private float _seenLanded;
    private Transform? _thrown;

    /// <summary>Where the eye looks for him.</summary>
    public Vector3 Place => Feet + new Vector3(0, Middle, 0);

    /// <summary>What he looks like is put below it.</summary>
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

    /// <summary>How he is to be seen now, each frame.</summary>
    public Shot Seen(PageFraming page)
    {
        _seenLanded = Maths.MoveTowards(_seenLanded, HasLanded ? 1 : 0, Rate * Time.RealDelta);
        if (before is var (inAir, down) && SceneTarget.Ins.OrNone() is { } target && CameraMove.Instance is { Cam: var camera })
            return inAir
                .Toward(down, _seenLanded)
                .Toward(onPage, page.Toward(0, 1))
                .Of(Bullseye.MiddleOf(target) - Place, camera.Aspect);
        var landed = rides ? page.Of(Before, PageHeight, PageReach) : FullLength.From(seenFrom, page).Moved(new(0, -Middle, 0));
        return falling.Toward(landed, _seenLanded);
    }

    protected override (Vector3 Feet, Vector3 Speed) Rise()
    {
        // He stands there already.
        Above<RearWheelDrive>()?.happyEndingObject = null;
        foreach (var other in _others)
            other.OrNone()?.Enabled = false;
        if (onFoot != null && IsThrownOff)
        {
            look = onFoot;
            bones = limbsOnFoot;
            rides = false;
            rears = 0;
        }
        Transform.SetParent(null);
        look.SetActive(true);
        var feet = (CameraMove.Instance?.target.OrNone()?.Position ?? Transform.Position) - new Vector3(0, Hips, 0);
        if (SceneTarget.Ins.OrNone() is not { } target)
            return (feet, Leap);
        if (turnsTarget && target.shatterParent.OrNone() is { } pieces)
            Turn(pieces, Bullseye.MiddleOf(target));
        if (Search.First<WinnersStage>() is not { } stage)
            return (new Vector3(feet.X, Math.Max(feet.Y, 0), Math.Max(feet.Z, target.EndPos.Z + through * target.Transform.Scale.Y)), Leap);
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
        && Vector3.Distance(rider.Position, vehicle.Position) > ThrownOff;

    private static void Turn(Transform pieces, Vector3 middle)
    {
        var around = Maths.FromEuler(0, 180, 0);
        foreach (var piece in pieces.Children)
            piece.SetPose(middle + Vector3.Transform(piece.Position - middle, around), around * piece.Rotation);
    }

    // So far from the target all else that looks for him has to find him where he is seen.
    protected override void LateStep() => _thrown.OrNone()?.Position = Place;
}
