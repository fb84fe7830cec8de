namespace GameContent;

/// <summary>Arrows on the ice: whoever slides over them comes so many metres farther, however fast he is already.</summary>
internal sealed class SlideArrows : Component
{
    /// <summary>What the ice takes from who slides, in metres a second squared.</summary>
    private const float Grip = 3.15f;

    private const int Worth = 40;

    /// <summary>Wide enough for who steers roughly there.</summary>
    private static readonly Vector3 Room = new(5.4f, 1.6f, 6);

    private SceneObject _seen = null!;
    private float _metres;

    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at, float metres)
    {
        var place = s.Object("Arrows", parent, at);
        place.AddZone(new Vector3(0, Room.Y / 2, 0), Room);
        var arrows = place.Add<SlideArrows>();
        arrows._metres = metres;
        arrows._seen = s.Put("Paint", s.Shared("mesh ice arrows", Paint), Paints.Shining, place).WithoutShadow();
        var gain = place.Add<CoinsTriggerAdd>();
        gain.pointsToAdd = new PointsRange(Worth, Worth);
        gain.showOnCollect = [EffectLooks.Glitter(s.Object("Glitter", place)).Object.Add<ParticlesEnabler>()];
    }

    /// <summary>Metres a second that such a way takes.</summary>
    public static float SpeedOver(float metres) => MathF.Sqrt(2 * Grip * metres);

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body } character || other.Above<RagdollSoundController>()?.MyRagdollController != character)
            return;
        Enabled = false;
        _seen.SetActive(false);
        var speed = body.Velocity.Z;
        var faster = MathF.Sqrt(speed * speed + 2 * Grip * _metres);
        character.SetWholeRagdollVelocity(body.Velocity with { Y = 1, Z = faster });
        Search.First<SpeedGain>()?.Show(faster - speed);
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
        Get<CoinsTriggerAdd>()!.Collect(Transform.Position);
    }

    private static Mesh Paint()
    {
        var mesh = new MeshBuilder(954) { Variation = 0 };
        for (var i = 0; i < 3; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(i == 1 ? Palette.Yellow : Palette.ConeOrange).Beam(new(side * 1.9f, 0.03f, i * 2.3f - 3.4f), new(0, 0.03f, i * 2.3f - 1.7f), 0.95f, 0.03f);
        return mesh.Build("ice arrows");
    }
}
