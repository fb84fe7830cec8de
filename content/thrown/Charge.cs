namespace GameContent;

/// <summary>
/// Powder that the film crew has laid on the way. A tap sets off the next one that the stuntman comes to: the nearer he is,
/// the farther it throws him. Rings close around him until then, and who taps too early has wasted it.
/// </summary>
internal sealed class Charge : Component
{
    /// <summary>Metres before him in which a tap sets it off, and behind him.</summary>
    private const float Ahead = 5.5f, Behind = 3.5f;

    /// <summary>Metres before him in which an impatient tap wastes it.</summary>
    private const float Early = 24;

    /// <summary>Seconds in which the rings close.</summary>
    private const float Shown = 0.9f;

    /// <summary>Metres from which on nothing is felt of it.</summary>
    private const float Reach = 12;

    /// <summary>Who hardly moves any more is out of the scene.</summary>
    private const float Slow = 2;

    // His speed after it, from afar and from near by.
    private static readonly Vector3 Weak = new(0, 4, 7), Strong = new(0, 9.5f, 12);

    /// <summary>The share of his own speed ahead that is left at least.</summary>
    private const float Kept = 0.7f;

    private const int Worth = 40;

    private SceneObject _powder = null!;
    private ClosingRings _rings = null!;
    private ParticleSystem _blast = null!;
    private double _gone;

    public static void Put(SceneBuilder s, SceneObject scenery, Vector3 at)
    {
        var charge = s.Object("Charge", scenery, at).Add<Charge>();
        charge._powder = s.Put("Powder", s.Shared("mesh powder", Powder), Paints.Gloss, charge.Object);
        charge._rings = ClosingRings.Put(s, charge.Object, 1.5f);
        charge._blast = EffectLooks.Blast(s.Object("Blast", charge.Object, new Vector3(0, 1.5f, 0), default, new Vector3(1.9f)));
    }

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay || RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body } character)
        {
            _rings.Hide();
            return;
        }
        var (way, speed) = (body.Position - Transform.Position, body.Velocity.Z);
        if (speed < Slow || way.Z > Behind)
        {
            // What he has not needed is not to stand before him when the scene is over.
            if (way.Z > -Reach)
                PutAway();
            _rings.Hide();
            return;
        }
        var left = (-Ahead / 2 - way.Z) / speed;
        // The powder itself is far below him, behind the figures.
        if (left < Shown && IsNext())
            _rings.ShowAround(body.Position, left);
        var isNear = way.Z > -Ahead;
        if (isNear)
            TapHint.Offer();
        if (!PlayerInput.PointerDown || way.Z < -Early || !IsNext())
            return;
        if (isNear)
            Explode(character, way.X, speed, 1 - way.Length() / Reach);
        else
            Waste();
    }

    /// <summary>None that is still there comes before it, or has had this tap.</summary>
    private bool IsNext()
    {
        foreach (var other in Transform.Parent!.AllBelow<Charge>())
            if ((other.Enabled || other._gone == Time.Now) && other.Transform.Position.Z < Transform.Position.Z)
                return false;
        return true;
    }

    private void PutAway()
    {
        (Enabled, _gone) = (false, Time.Now);
        _powder.SetActive(false);
        _rings.Hide();
    }

    private void Waste()
    {
        PutAway();
        _blast.Play();
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
        TapHint.TellEarly();
    }

    /// <param name="aside">Where he is: he is thrown back to the middle.</param>
    private void Explode(RagdollController character, float aside, float speed, float nearness)
    {
        PutAway();
        _blast.Play();
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
        if (nearness <= 0)
            return;
        TapHint.Learn();
        var thrown = Maths.Lerp(Weak, Strong, nearness);
        character.SetWholeRagdollVelocity(new Vector3(-aside, thrown.Y, Math.Max(thrown.Z, speed * Kept)));
        PointsManager.Instance?.ShowHitNotification(Transform.Position + 2 * Vector3.UnitY, Worth + (int)(Worth * nearness), true);
    }

    /// <summary>Sticks with a fuse, on a cross of tape.</summary>
    private static Mesh Powder()
    {
        var mesh = new MeshBuilder(993) { Variation = 0.02f }.Paint(Palette.White);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Beam(new(-2.2f, 0.03f, side * -2.2f), new(2.2f, 0.03f, side * 2.2f), 0.7f, 0.04f);
        mesh.Paint(Palette.CarRed);
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(0, 0), (0.55f, 0.1f), (-0.55f, 0.1f), (0.28f, -0.45f), (-0.28f, -0.45f)])
            mesh.Rod(new(x, 0, z), new(x, 1.9f, z), 0.3f, 10);
        return mesh.Paint(Palette.Dark).Cylinder(new(0, 0.7f, -0.1f), 0.92f, 0.4f, 16).Rod(new(0, 1.9f, 0), new(0.3f, 2.6f, 0), 0.07f, 5).Paint(Palette.Yellow).Blob(new(0.3f, 2.7f, 0), 0.2f, 0.05f).Build("powder");
    }
}
