namespace GameContent;

/// <summary>An arrow of a trail on the ice: whoever slides over it comes so many metres farther, however fast he is already.</summary>
internal sealed class SlideArrows : Component
{
    /// <summary>What the ice takes from who slides, in metres a second squared.</summary>
    private const float Grip = 3.15f;

    /// <summary>Of every fourth one: who stays on the trail is told so now and then, and not all the time.</summary>
    private const int Worth = 40;

    /// <summary>Metres a second at which it sounds as it is recorded; who is faster hears it higher.</summary>
    private const float Usual = 18;

    private const float Width = 4.4f;

    private static readonly Color Lane = Color.Hex("2F6FD0"), LaneLight = Color.Hex("3B7EDC"), Light = Color.Hex("5A9AF0");

    private static readonly Vector3 Room = new(2.4f, 1.6f, 1.6f);

    private SceneObject _seen = null!;
    private ParticleSystem _rush = null!;
    private float _metres;

    /// <param name="turn">Degrees, to where the trail leads.</param>
    /// <param name="metres">See there.</param>
    /// <param name="pays">Coins.</param>
    /// <param name="rush">See <see cref="Rush"/>.</param>
    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at, float turn, float metres, bool pays, ParticleSystem rush)
    {
        var place = s.Object("Arrow", parent, at, new Vector3(0, turn, 0));
        place.AddZone(new Vector3(0, Room.Y / 2, 0), Room);
        var arrows = place.Add<SlideArrows>();
        (arrows._metres, arrows._rush) = (metres, rush);
        arrows._seen = s.Put("Paint", s.Shared("mesh ice arrow", Paint), Paints.Shining, place).WithoutShadow();
        if (pays)
            place.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Worth, Worth);
    }

    /// <summary>Light and air around whoever slides over any of them: as long as he stays on the trail they hardly end.</summary>
    public static ParticleSystem Rush(SceneBuilder s, SceneObject trail)
    {
        var around = s.Object("Rush", trail);
        around.Add<FlatBelow>();
        return EffectLooks.Rush(s.Object("Light", around, new Vector3(0, 1, AirThrow.Ahead)), Color.White, 1.8f);
    }

    /// <summary>Metres a second that such a way takes.</summary>
    public static float SpeedOver(float metres) => MathF.Sqrt(2 * Grip * metres);

    protected override void TriggerBegan(Collider other)
    {
        // Who has let go tumbles over them.
        if (!Enabled || !PlayerInput.PointerHeld || RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body } character || other.Above<RagdollSoundController>()?.MyRagdollController != character)
            return;
        Enabled = false;
        _seen.SetActive(false);
        _rush.Play();
        var speed = body.Velocity.Z;
        var faster = MathF.Sqrt(speed * speed + 2 * Grip * _metres);
        character.SetWholeRagdollVelocity(body.Velocity with { Y = 1, Z = faster });
        SfxManager.Instance?.PlaySound(ClipType.boostStart, 0.6f, faster / Usual, 0, false);
        Get<CoinsTriggerAdd>()?.Collect(Transform.Position);
    }

    /// <summary>What the arrows lie on.</summary>
    public static Mesh Trail(Vector3[] line)
    {
        var mesh = new MeshBuilder(955) { Variation = 0 }.Move(0, 0.03f, 0).Paint(Palette.White).Ribbon(line, Width + 0.7f);
        return mesh.Move(0, 0.02f, 0).Ribbon(line, Width, colors: static i => i % 2 == 0 ? Lane : LaneLight).Move(0, 0.01f, 0).Paint(Light).Chevron(line, Width * 0.36f).Build("ice trail");
    }

    private static Mesh Paint()
    {
        var mesh = new MeshBuilder(954) { Variation = 0 };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Yellow).Beam(new(side * 1.6f, 0.08f, -1), new(0, 0.08f, 0.7f), 1.1f, 0.03f);
        return mesh.Build("ice arrow");
    }
}
