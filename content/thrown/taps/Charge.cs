namespace GameContent;

/// <summary>
/// Powder that the film crew has laid on the way, where the stuntman comes down. A tap sets it off at once: who does that just as
/// he comes over it keeps him in the air. A ring on the ground closes around the powder until then; while that is so, both are green.
/// Who has struck the ground lies there: nothing throws him on.
/// </summary>
internal sealed class Charge : Component
{
    /// <summary>Metres before him from which on it is the next one, and where it throws him best.</summary>
    private const float Ahead = 48;
    private const float Best = 6;

    /// <summary>Seconds before and after that in which it is green.</summary>
    public const float Green = 0.3f;

    /// <summary>Seconds before it in which the ring is seen to close.</summary>
    private const float Shown = 1.5f;

    /// <summary>Seconds after that until it is behind him.</summary>
    private const float Late = 0.4f;

    /// <summary>Metres: who passes higher over it flies on.</summary>
    private const float Low = 4.6f;

    /// <summary>Metres above the ground at which he strikes it.</summary>
    private const float Lying = 0.9f;

    /// <summary>Metres from who has come to rest in which none is left.</summary>
    private const float Cleared = 12;

    /// <summary>Metres a second. Who is slower only rolls: his run is over, and none is to stand before him then.</summary>
    private const float Fast = 7;

    /// <summary>The same for one whose ring has begun to close: it is to be green, too.</summary>
    private const float Rolling = 4;

    /// <summary>Velocity that a bomb gives at least, in metres a second, by how well the tap was timed.</summary>
    private static readonly Vector3[] Thrown = [new(0, 5.2f, 6), new(0, 5.2f, 6), new(0, 7.6f, 12), new(0, 8.6f, 14.5f)];

    /// <summary>The share of the stuntman's own forward speed that is left at least.</summary>
    private const float Kept = 0.6f;

    /// <summary>Of the powder while a tap counts: larger than all that lies around it.</summary>
    private const float LitSize = 1.2f;

    /// <summary>Metres, of the ring around the powder, and above the ground.</summary>
    private const float RingRadius = 2.9f;
    private const float RingHeight = 0.15f;

    private const int Worth = 20;

    private TapJudge _judge = null!;
    private List<Charge> _all = [];
    private SceneObject _powder = null!;
    private SceneObject _lit = null!;
    private ClosingRings _rings = null!;
    private ParticleSystem _blast = null!;
    private double _burst;
    private bool _wasNext;
    private bool _isOver;

    /// <param name="judge">One for all: who taps wildly does so at each of them.</param>
    public static void Put(SceneBuilder s, SceneObject scenery, Vector3 at, TapJudge judge)
    {
        var charge = s.Object("Charge", scenery, at).Add<Charge>();
        charge._judge = judge;
        charge._powder = s.Put("Powder", s.Shared("mesh powder", static () => Powder(Palette.CarRed)), Paints.Gloss, charge.Object);
        charge._lit = s.Put(
            "Lit",
            s.Shared("mesh lit powder", static () => Powder(Palette.SignalGreen)),
            Paints.Shining,
            charge.Object,
            size: LitSize
        );
        charge._lit.SetActive(false);
        charge._rings = ClosingRings.Put(s, scenery, RingRadius);
        charge._blast = FireLooks.Blast(s.Object("Blast", charge.Object, new Vector3(0, 1.5f, 0), default, new Vector3(1.9f)));
    }

    /// <summary>A tap is a good one.</summary>
    public bool IsNow { get; private set; }

    private float Least => _wasNext ? Rolling : Fast;

    private static Body? Flier => Stuntman.Thrown?.ragdollMainRigid;

    protected override void OnFirstFrame() => _all = Transform.Parent!.AllBelow<Charge>();

    protected override void FrameStep()
    {
        IsNow = false;
        if (Flier is not { } body)
        {
            Show();
            return;
        }
        var way = Transform.Position.Z - body.Position.Z;
        _isOver |= body.Position.Y < Lying;
        // Where he comes down before it, it is time before that.
        var left = Math.Min((way - Best) / Math.Max(body.Velocity.Z, 1), body.SecondsTo(Lying) - _judge.Green);
        if (left < -Late || way < Cleared && body.Velocity.Length() < Least)
        {
            // What he has not needed is not to stand before him when the scene is over.
            PutAway();
            return;
        }
        if (!IsNext(body))
        {
            Show();
            return;
        }
        _wasNext = true;
        IsNow = _judge.IsGreen(left);
        Show(left);
        TapHint.Await(left, IsNow);
        if (_judge.Judge(left) is not { } how)
            return;
        TapAnswer.Say(how);
        Explode();
        Throw(RagdollController.Ins!, body, how);
    }

    /// <summary>He comes down to no other before it.</summary>
    private bool IsNext(Body body)
    {
        if (!IsOnWay(body))
            return false;
        foreach (var other in _all)
            if (other.Transform.Position.Z < Transform.Position.Z && (other.IsOnWay(body) || other._burst == Time.Now))
                return false;
        return true;
    }

    private bool IsOnWay(Body body)
    {
        var way = Transform.Position.Z - body.Position.Z;
        // One that he has flown over would take the place of the next one as he comes down.
        if (!Enabled || _isOver || way > Ahead || way < 0 && !_wasNext || body.Velocity.Length() < Least)
            return false;
        return body.HeightAt(Transform.Position.Z) < Low;
    }

    /// <param name="left">Seconds until the best moment; none: it is not the next one.</param>
    private void Show(float? left = null)
    {
        _powder.SetActive(Enabled && !IsNow);
        _lit.SetActive(IsNow);
        if (Flier is not null && (IsNow || left is > 0 and < Shown))
            _rings.Lie(Transform.Position + RingHeight * Vector3.UnitY, left!.Value - _judge.Green, IsNow);
        else
            _rings.Hide();
    }

    private void PutAway()
    {
        Enabled = IsNow = false;
        Show();
    }

    private void Explode()
    {
        PutAway();
        // One tap is for one of them.
        _burst = Time.Now;
        _blast.Play();
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
    }

    private void Throw(RagdollController character, Body body, TapTiming how)
    {
        var thrown = Thrown[(int)how];
        character.SetWholeRagdollVelocity(thrown with { Z = Math.Max(thrown.Z, body.Velocity.Z * Kept) });
        PointsManager.Instance?.ShowHitNotification(Transform.Position + Vector3.UnitY, Worth * ((int)how + 1), true);
    }

    /// <summary>Sticks with a fuse, on a cross of tape.</summary>
    private static Mesh Powder(Color color)
    {
        var mesh = new MeshBuilder(993) { Variation = 0.02f }.Paint(Palette.White);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Beam(new(-1.7f, 0.03f, side * -1.7f), new(1.7f, 0.03f, side * 1.7f), 0.6f, 0.04f);
        mesh.Paint(color);
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(0, 0), (0.55f, 0.1f), (-0.55f, 0.1f), (0.28f, -0.45f), (-0.28f, -0.45f)])
            mesh.Rod(new(x, 0, z), new(x, 1.9f, z), 0.3f, 10);
        return mesh.Paint(Palette.Dark)
            .Cylinder(new(0, 0.7f, -0.1f), 0.92f, 0.4f, 16)
            .Rod(new(0, 1.9f, 0), new(0.3f, 2.6f, 0), 0.07f, 5)
            .Paint(Palette.Yellow)
            .Blob(new(0.3f, 2.7f, 0), 0.2f, 0.05f)
            .Build("powder");
    }
}
