namespace GameContent;

/// <summary>
/// An arrow of a trail on the ice, as high as his knees: whoever slides through it comes so many metres farther, however fast he is
/// already. It is green while he is on the way there.
/// </summary>
internal sealed class SlideArrows : Component
{
    /// <summary>What the ice takes from who slides, in metres a second squared.</summary>
    private const float Grip = 3.15f;

    /// <summary>Of every third one: who stays on the trail is told so now and then, and not all the time.</summary>
    private const int Worth = 40;

    /// <summary>Metres a second at which it sounds as it is recorded; who is faster hears it higher.</summary>
    private const float Usual = 18;

    /// <summary>Metres, of the trail.</summary>
    private const float Width = 4.4f;

    // Metres of an arrow: to each side, of its feet and its point above the ice, and from its upper edge to the lower one.
    private const float Wide = 1.55f;
    private const float Foot = 0.12f;
    private const float High = 1.35f;
    private const float Thick = 0.55f;

    /// <summary>Metres from his middle to his sides.</summary>
    private const float Half = 0.65f;

    /// <summary>Seconds before it from which on he is seen to be on the way to it.</summary>
    private const float Seen = 1.3f;

    // Metres before him where an arrow begins to sink into the ice, and where it is gone: none stands right before him.
    private const float Sinks = 13;
    private const float Gone = 5;

    /// <summary>Metres before who has come to rest in which none is left: he alone is to be seen then.</summary>
    private const float Cleared = 8;

    /// <summary>
    /// Metres from where he waits up to which none is seen until he slides: he alone is before the goal, with what strikes him.
    /// </summary>
    private const float Alone = 15;

    /// <summary>Metres from there after which he does.</summary>
    private const float Slides = 1.5f;

    private static readonly Vector3 Room = new(2.8f, 1.6f, 1.6f);

    private static readonly Color Lane = Color.Hex("2F6FD0");
    private static readonly Color LaneLight = Color.Hex("4489E6");
    private static readonly Color Light = Color.Hex("A9D8FF");

    private SceneObject _waiting = null!;
    private SceneObject _met = null!;
    private ParticleSystem _rush = null!;
    private float _metres;

    /// <param name="metres">See there.</param>
    /// <param name="pays">Coins.</param>
    /// <param name="rush">See <see cref="Rush"/>.</param>
    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at, float metres, bool pays, ParticleSystem rush)
    {
        var place = s.Object("Arrow", parent, at);
        place.AddZone(new Vector3(0, Room.Y / 2, 0), Room);
        var arrows = place.Add<SlideArrows>();
        arrows._metres = metres;
        arrows._rush = rush;
        arrows._waiting = s.Put("Waiting", s.Shared("mesh ice arrow", static () => Gate(Palette.Yellow)), Paints.Shining, place)
            .WithoutShadow();
        arrows._met = s.Put("Met", s.Shared("mesh met ice arrow", static () => Gate(Palette.SignalGreen)), Paints.Shining, place)
            .WithoutShadow();
        arrows._met.SetActive(false);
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

    protected override void FrameStep()
    {
        if (RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body } || body.Position.Z < Slides)
        {
            _waiting.SetActive(Transform.Position.Z > Alone);
            return;
        }
        var way = Transform.Position.Z - body.Position.Z;
        if (way < (Swerve.IsNow ? 0 : Cleared))
        {
            PutAway();
            return;
        }
        var isMet = Swerve.IsNow && PlayerInput.PointerHeld && way / body.Velocity.Z is var left && left < Seen
            && Math.Abs(Swerve.Ins!.AsideIn(left, body) - Transform.Position.X) < Room.X / 2 + Half;
        _met.Transform.LocalScale = _waiting.Transform.LocalScale = Vector3.One with { Y = Maths.Clamp01((way - Gone) / (Sinks - Gone)) };
        _met.SetActive(isMet);
        _waiting.SetActive(!isMet);
    }

    /// <summary>He is past it, or through.</summary>
    private void PutAway()
    {
        Enabled = false;
        _met.SetActive(false);
        _waiting.SetActive(false);
    }

    protected override void TriggerBegan(Collider other)
    {
        // Who has let go tumbles over them.
        if (!Enabled || !PlayerInput.PointerHeld || Stuntman.Of(other) is not { ragdollMainRigid: { } body } character)
            return;
        PutAway();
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
        return mesh.Move(0, 0.02f, 0)
            .Ribbon(line, Width, colors: static i => i % 2 == 0 ? Lane : LaneLight)
            .Move(0, 0.01f, 0)
            .Paint(Light)
            .Chevron(line, Width * 0.36f)
            .Build("ice trail");
    }

    /// <summary>Upright, so that it is seen from afar, and so low that it hides neither him nor the goal.</summary>
    private static Mesh Gate(Color color)
    {
        var mesh = new MeshBuilder(954) { Variation = 0 };
        foreach (var (paint, edge, before) in (ReadOnlySpan<(Color, float, float)>)[(Palette.Navy, 0.14f, 0), (color, 0, -0.06f)])
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(paint.WithAlpha(0)).Face(
                    new(0, 0, 9),
                    new(0, High + edge, before),
                    new(side * (Wide + edge), Foot + Thick, before),
                    new(side * (Wide + edge), Foot - edge, before),
                    new(0, High - Thick - edge, before));
        return mesh.Build("ice arrow");
    }
}
