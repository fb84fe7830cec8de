namespace GameContent;

/// <summary>
/// Powder that the film crew has laid on both sides of the way. Who taps it lights its fuse, and it throws the stuntman on as he
/// comes over it. The next one that is not lit yet is the one to tap.
/// </summary>
internal sealed class Charge : Component
{
    /// <summary>Pixels from the finger.</summary>
    private const float Finger = 190;

    /// <summary>Metres before him from which on it can be lit, and behind him until it is over.</summary>
    private const float Ahead = 44, Behind = 2;

    /// <summary>Metres before him in which it still throws on who lies on the ground already.</summary>
    private const float Near = 7;

    // Metres a second. Who is still has ended his run: it would throw him on for nothing.
    private const float Slow = 6;
    private const float Still = 2;
    private static readonly Vector3 Throw = new(0, 8.8f, 11.5f);

    /// <summary>The share of his own speed ahead that is left at least.</summary>
    private const float Kept = 0.7f;

    /// <summary>Metres above the ground at which he meets the target at the most.</summary>
    private const float Highest = 7;

    /// <summary>Seconds in which he is back over the middle.</summary>
    private const float Home = 1.2f;

    // How the one to tap grows and shrinks, and how often in a second. From afar it is larger: it is seen as well as from nearby.
    private const float Pulse = 0.2f;
    private const float Larger = 0.055f;
    private const float Beat = 3;

    private const int Worth = 60;

    // Who has lost a level so often sees how it is done: the film crew lights it, so many metres before him.
    private const int Losses = 4;
    private const float Help = 9;

    private List<Charge> _all = [];
    private SceneObject _powder = null!;
    private SceneObject _fuse = null!;
    private ParticleSystem _blast = null!;
    private bool _isLit;
    private double _lit;

    public static void Put(SceneBuilder s, SceneObject scenery, Vector3 at)
    {
        var charge = s.Object("Charge", scenery, at).Add<Charge>();
        charge._powder = s.Put("Powder", s.Shared("mesh powder", Powder), Paints.Gloss, charge.Object);
        charge._fuse = s.Object("Fuse", charge.Object, new Vector3(0.3f, 2.8f, 0));
        FireLooks.Burning(charge._fuse, 0.3f);
        charge._fuse.SetActive(false);
        charge._blast = FireLooks.Blast(s.Object("Blast", charge.Object, new Vector3(0, 1.5f, 0), default, new Vector3(1.9f)));
    }

    /// <summary>A tap on it would light it now.</summary>
    public bool IsToTap => Enabled && !_isLit && Flier is { } body && Transform.Position.Z - body.Position.Z is > 0 and < Ahead && body.Velocity.Length() > Still && IsNext();

    /// <summary>What is tapped.</summary>
    public Vector3 Middle => Transform.Position + Vector3.UnitY;

    private static Body? Flier => GameManager.inGameplay && !GameManager.win && RagdollController.Ins is { physicRagdollEnabled: true } character ? character.ragdollMainRigid : null;

    protected override void OnFirstFrame() => _all = Transform.Parent!.AllBelow<Charge>();

    protected override void FrameStep()
    {
        if (Flier is not { } body)
        {
            _powder.Transform.LocalScale = Vector3.One;
            return;
        }
        var (way, speed) = (Transform.Position.Z - body.Position.Z, body.Velocity.Z);
        if (_isLit && (way < 0 || way < Near && speed < Slow))
        {
            Explode(RagdollController.Ins!, body.Position.X, speed);
            return;
        }
        if (way < -Behind)
        {
            // What he has not needed is not to stand before him when the scene is over.
            PutAway();
            return;
        }
        var isToTap = IsToTap;
        _powder.Transform.LocalScale = new Vector3(isToTap ? (1 + Larger * way) * (1 + Pulse * (1 + MathF.Sin((float)Time.Now * Beat * MathF.Tau))) : 1);
        if (!isToTap || Camera.Main is not { } eye)
            return;
        // The hand is not to hide it.
        TapHint.OfferAt(Transform.Position);
        var seen = eye.WorldToScreen(Middle);
        if (way < Help && GameManager.Instance is { AttemptsPerLevel: > Losses } || PlayerInput.PointerDown && Vector2.Distance(new(seen.X, seen.Y), CameraMirrorController.ScenePointer) < Finger)
            Light();
    }

    /// <summary>None that is not lit comes before it, or has had this tap.</summary>
    private bool IsNext()
    {
        foreach (var other in _all)
            if (other.Enabled && (!other._isLit || other._lit == Time.Now) && other.Transform.Position.Z < Transform.Position.Z)
                return false;
        return true;
    }

    private void Light()
    {
        (_isLit, _lit) = (true, Time.Now);
        _powder.Transform.LocalScale = Vector3.One;
        _fuse.SetActive(true);
        TapHint.Learn();
        SfxManager.Instance?.PlaySound(ClipType.gear1);
    }

    private void PutAway()
    {
        Enabled = false;
        _powder.SetActive(false);
        _fuse.SetActive(false);
    }

    private void Explode(RagdollController character, float aside, float speed)
    {
        PutAway();
        _blast.Play();
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
        var ahead = Math.Max(Throw.Z, speed * Kept);
        character.SetWholeRagdollVelocity(new Vector3(-aside / Home, UpAt(ahead), ahead));
        Search.First<SpeedGain>()?.Call("boom");
        PointsManager.Instance?.ShowHitNotification(Middle, Worth, true);
    }

    /// <summary>Never so much that he flies over the target.</summary>
    private float UpAt(float ahead)
    {
        if (SceneTarget.Ins is not { } target || Flier is not { } body)
            return Throw.Y;
        var way = target.EndPos - body.Position;
        var seconds = way.Z / ahead;
        return Math.Min(Throw.Y, (way.Y + Highest) / seconds - PhysicsWorld.Gravity.Y * seconds / 2);
    }

    /// <summary>Sticks with a fuse, on a cross of tape.</summary>
    private static Mesh Powder()
    {
        var mesh = new MeshBuilder(993) { Variation = 0.02f }.Paint(Palette.White);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Beam(new(-1.7f, 0.03f, side * -1.7f), new(1.7f, 0.03f, side * 1.7f), 0.6f, 0.04f);
        mesh.Paint(Palette.CarRed);
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(0, 0), (0.55f, 0.1f), (-0.55f, 0.1f), (0.28f, -0.45f), (-0.28f, -0.45f)])
            mesh.Rod(new(x, 0, z), new(x, 1.9f, z), 0.3f, 10);
        return mesh.Paint(Palette.Dark).Cylinder(new(0, 0.7f, -0.1f), 0.92f, 0.4f, 16).Rod(new(0, 1.9f, 0), new(0.3f, 2.6f, 0), 0.07f, 5).Paint(Palette.Yellow).Blob(new(0.3f, 2.7f, 0), 0.2f, 0.05f).Build("powder");
    }
}
