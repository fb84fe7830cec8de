namespace GameContent;

/// <summary>
/// Powder that the film crew has laid on the way. A tap sets off the next one that the stuntman comes to: the nearer he is,
/// the farther it throws him. A ring around it lights up while it would reach him.
/// </summary>
internal sealed class Charge : Component
{
    /// <summary>Metres before him in which a tap sets it off, and behind him.</summary>
    private const float Ahead = 9, Behind = 4;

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
    private SceneObject _ring = null!;
    private ParticleSystem _blast = null!;

    public static void Put(SceneBuilder s, SceneObject scenery, Vector3 at)
    {
        var charge = s.Object("Charge", scenery, at).Add<Charge>();
        charge._powder = s.Put("Powder", s.Shared("mesh powder", Powder), Paints.Gloss, charge.Object);
        charge._ring = s.Put("Ring", Descent.Ring(3.6f, 0.6f, Palette.Yellow), Paints.Shining, charge.Object, new Vector3(0, 0.1f, 0)).WithoutShadow();
        charge._ring.SetActive(false);
        charge._blast = EffectLooks.Blast(s.Object("Blast", charge.Object, new Vector3(0, 1.5f, 0), default, new Vector3(1.9f)));
    }

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay || RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body } character)
            return;
        var way = body.Position - Transform.Position;
        var isNear = way.Z is > -Ahead and < Behind && body.Velocity.Z > Slow;
        _ring.SetActive(isNear && way.Length() < Reach);
        if (_ring.Active)
            TapHint.Offer();
        if (isNear && PlayerInput.PointerDown)
            Explode(character, way.X, body.Velocity.Z, 1 - way.Length() / Reach);
    }

    /// <param name="aside">Where he is: he is thrown back to the middle.</param>
    private void Explode(RagdollController character, float aside, float speed, float nearness)
    {
        Enabled = false;
        _powder.SetActive(false);
        _ring.SetActive(false);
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
