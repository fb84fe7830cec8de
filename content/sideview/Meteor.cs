namespace GameContent;

/// <summary>
/// The visible model of a falling rock, which burns until it hits the ground. The model is a separate object, because the rock's physics
/// body is two-dimensional and its scale has no depth.
/// </summary>
internal sealed class Meteor : Component
{
    public Body2D body = null!;
    public TrailRenderer trail = null!;

    private bool _struck;

    public static void Add(SceneBuilder s, SceneObject storm, Vector2 at)
    {
        var rock = s.Object("Rock", storm, new Vector3(at, 0));
        rock.Add<CircleCollider2D>().Radius = 0.5f;
        var body = rock.Add<Body2D>();
        body.Interpolation = Interpolation.Interpolate;
        SmashOnHit.Add(rock, Palette.RockDark, ClipType.wallCement, ClipType.universalHit1).fatalSpeed = 9;
        var look = s.Put("Meteor", s.Shared("mesh meteor", Rock), Paints.Matte, at: new Vector3(at, 0));
        var meteor = look.Add<Meteor>();
        meteor.body = body;
        var trail = s.Object("Fire", look).Add<TrailRenderer>();
        trail.Life = 0.5f;
        trail.Width = 2.6f;
        trail.Spacing = 0.8f;
        trail.WidthAlong = Curve.Line(0, 1, 1, 0.1f);
        trail.SharedMaterial = VehicleMaterials.Spark;
        trail.Colors = new ColorGradient(
            (0, Color.Hex("FFE27A").WithAlpha(1)),
            (0.3f, Color.Hex("FF6A10").WithAlpha(0.95f)),
            (1, Color.Hex("C01020").WithAlpha(0))
        );
        meteor.trail = trail;
    }

    private static Mesh Rock()
    {
        var mesh = new MeshBuilder(481) { Variation = 0.12f };
        mesh.Paint("6B5A66").Blob(default, 0.52f, 0.16f, 2);
        mesh.Paint("FF8A2A");
        foreach (
            var at in (ReadOnlySpan<Vector3>)
                [new(-0.3f, -0.25f, -0.3f), new(0.25f, 0.1f, -0.42f), new(0.1f, -0.42f, -0.2f), new(-0.4f, 0.2f, -0.15f)]
        )
            mesh.Blob(at, 0.13f, 0.1f);
        return mesh.Build("meteor");
    }

    protected override void LateStep()
    {
        if (body == null || !body.Object.Active)
        {
            Object.SetActive(false);
            return;
        }
        Transform.SetPose(body.Transform.Position, body.Transform.Rotation);
        Transform.LocalScale = new Vector3(body.Transform.LocalScale.X);
        if (_struck || body.Kinematic || body.Velocity.Y < -8)
            return;
        _struck = true;
        trail.Emitting = false;
        ParticleController.Instance?.ShowParticle(Transform.Position, ParticleController.Type.destroyParticles);
        SfxManager.Instance?.PlaySound(ClipType.wallCement, 0.7f, Chance.Range(0.6f, 0.9f), 0, false);
    }
}
