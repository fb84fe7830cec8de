namespace GameContent;

/// <summary>As large as a room: whoever comes down on it, or slides up its board, is thrown up and on.</summary>
internal sealed class Drum : Component
{
    private const float Radius = 3;
    private const float Height = 2;

    /// <summary>Metres before it: there it leads up who slides, and not into its side.</summary>
    private const float Board = 2.6f;

    /// <summary>Metres a second upward.</summary>
    private const float Up = 8.8f;

    private const int Worth = 40;

    private float _ahead;

    /// <param name="metres">How far it throws him at least.</param>
    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at, float metres)
    {
        var place = s.Put("Drum", s.Shared("mesh band drum", Look), Paints.Gloss, parent, at);
        place.AddZone(new Vector3(0, Height / 2 + 0.3f, -Board / 2), new Vector3(2 * Radius, Height + 0.6f, 1.7f * Radius + Board));
        place.Add<Drum>()._ahead = metres * -PhysicsWorld.Gravity.Y / (2 * Up);
        var gain = place.Add<CoinsTriggerAdd>();
        gain.pointsToAdd = new PointsRange(Worth, Worth);
        gain.showOnCollect = [EffectLooks.Glitter(s.Object("Glitter", place, new Vector3(0, Height, 0))).Object.Add<ParticlesEnabler>()];
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body } character || other.Above<RagdollSoundController>()?.MyRagdollController != character)
            return;
        Enabled = false;
        var ahead = Math.Max(body.Velocity.Z, _ahead);
        character.SetWholeRagdollVelocity(body.Velocity with { Y = Up, Z = ahead });
        Search.First<SpeedGain>()?.ShowWay(ahead * 2 * Up / -PhysicsWorld.Gravity.Y);
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
        Get<CoinsTriggerAdd>()!.Collect(Transform.Position);
    }

    private static Mesh Look()
    {
        const int fields = 16;
        var mesh = new MeshBuilder(966) { Variation = 0.01f };
        mesh.Paint(Palette.CarRed).Cylinder(new(0, 0.1f, 0), Radius - 0.1f, Height - 0.2f, fields).Paint(Palette.Gold).Cylinder(default, Radius, 0.22f, fields).Cylinder(new(0, Height - 0.25f, 0), Radius, 0.25f, fields);
        mesh.Paint(Palette.White).Cylinder(new(0, Height, 0), Radius - 0.25f, 0.06f, fields);
        for (var i = 0; i < fields; i++)
        {
            var ((sin, cos), (next, ahead)) = (MathF.SinCos(i * MathF.Tau / fields), MathF.SinCos((i + 1) * MathF.Tau / fields));
            var (low, high) = i % 2 == 0 ? (0.2f, Height - 0.25f) : (Height - 0.25f, 0.2f);
            mesh.Paint(Palette.White).Rod(new(sin * Radius, low, cos * Radius), new(next * Radius, high, ahead * Radius), 0.07f, 4);
        }
        mesh.Paint(Palette.Gold).Beam(new(0, 0.05f, -Radius - Board), new(0, Height - 0.1f, 0.1f - Radius), 5.8f, 0.14f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            for (var i = 0; i < 2; i++)
                mesh.Paint(Palette.ConeOrange).Beam(new(side * 1.4f, Height + 0.08f, i * 1.3f - 1.3f), new(0, Height + 0.08f, i * 1.3f - 0.2f), 0.6f, 0.04f);
        return mesh.Build("band drum");
    }
}
