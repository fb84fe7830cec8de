namespace GameContent;

/// <summary>
/// An arrow of the trail on the ice, as high as the character's knees. A character who slides through an arrow gets a fixed
/// number of metres farther, whatever his speed. The arrow is green while he is on course for it.
/// </summary>
internal sealed class IceArrow : Component
{
    /// <summary>How fast the ice slows a sliding character, in metres per second squared.</summary>
    private const float IceBraking = 3.15f;

    /// <summary>Coins for an arrow that pays. Only every third arrow pays coins, so that the coins don't pop up all the time.</summary>
    private const int Coins = 40;

    /// <summary>
    /// The sound of a hit arrow has its normal pitch when the character slides at this speed, in metres per second. It is higher when he is
    /// faster.
    /// </summary>
    private const float NormalPitchSpeed = 18;

    /// <summary>Width of the painted trail on the ice, in metres.</summary>
    private const float TrailWidth = 4.4f;

    /// <summary>Half the width of an arrow, in metres.</summary>
    private const float ArrowHalfWidth = 1.55f;

    /// <summary>Height of an arrow's lower edge above the ice, in metres.</summary>
    private const float ArrowBottom = 0.12f;

    /// <summary>Height of an arrow's upper edge above the ice, in metres.</summary>
    private const float ArrowTop = 1.35f;

    /// <summary>Thickness of an arrow, in metres.</summary>
    private const float ArrowThickness = 0.55f;

    /// <summary>Distance from the middle of the character to his sides, in metres.</summary>
    private const float BodyHalfWidth = 0.65f;

    /// <summary>An arrow turns green when the character is this many seconds away and on course for it.</summary>
    private const float GreenTime = 1.3f;

    /// <summary>An arrow begins to sink into the ice when it is this far ahead of the character, in metres.</summary>
    private const float SinkStart = 13;

    /// <summary>
    /// When the character comes this close to an arrow, in metres, the arrow has sunk completely into the ice, so that it doesn't hide the
    /// course. The arrow still carries him farther when he slides over it.
    /// </summary>
    private const float SinkEnd = 5;

    /// <summary>Arrows within this distance, in metres, disappear when the character has stopped. Otherwise they would hide him.</summary>
    private const float ClearDistance = 8;

    /// <summary>
    /// Arrows within this distance from the start, in metres, are hidden until the character begins to slide. Otherwise they would hide the
    /// goal from the waiting player.
    /// </summary>
    private const float StartClearance = 15;

    /// <summary>The character counts as sliding once he is this far from the start, in metres.</summary>
    private const float SlideStart = 1.5f;

    private static readonly Vector3 Zone = new(2.8f, 1.6f, 1.6f);

    private static readonly Color Lane = Color.Hex("2F6FD0");
    private static readonly Color LaneLight = Color.Hex("4489E6");
    private static readonly Color Light = Color.Hex("A9D8FF");

    private SceneObject _waiting = null!;
    private SceneObject _met = null!;
    private ParticleSystem _rush = null!;
    private float _gain;

    /// <param name="metres">How many metres farther a character slides after he has passed through the arrow.</param>
    /// <param name="pays">True if the arrow pays coins.</param>
    /// <param name="rush">Light and wind around a character who slides through an arrow.</param>
    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at, float metres, bool pays, ParticleSystem rush)
    {
        var place = s.Object("Arrow", parent, at);
        place.AddZone(new Vector3(0, Zone.Y / 2, 0), Zone);
        var arrows = place.Add<IceArrow>();
        arrows._gain = metres;
        arrows._rush = rush;
        arrows._waiting = s.Put("Waiting", s.Shared("mesh ice arrow", static () => Gate(Palette.Yellow)), Paints.Shining, place)
            .WithoutShadow();
        arrows._met = s.Put("Met", s.Shared("mesh met ice arrow", static () => Gate(Palette.SignalGreen)), Paints.Shining, place)
            .WithoutShadow();
        arrows._met.SetActive(false);
        if (pays)
            place.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Coins, Coins);
    }

    /// <summary>
    /// Adds the light and wind around a character who slides through an arrow. If he stays on the trail, he reaches the next arrow before
    /// this effect fades.
    /// </summary>
    public static ParticleSystem Rush(SceneBuilder s, SceneObject trail)
    {
        var around = s.Object("Rush", trail);
        around.Add<GroundFollower>();
        return EffectLooks.Rush(s.Object("Light", around, new Vector3(0, 1, AirThrow.Ahead)), Color.White, 1.8f);
    }

    protected override void FrameStep()
    {
        if (RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body } || body.Position.Z < SlideStart)
        {
            _waiting.SetActive(Transform.Position.Z > StartClearance);
            return;
        }
        var ahead = Transform.Position.Z - body.Position.Z;
        if (ahead < (Swerve.IsNow ? 0 : ClearDistance))
        {
            Hide();
            return;
        }
        var isMet = Swerve.IsNow && PlayerInput.PointerHeld && ahead / body.Velocity.Z is var seconds && seconds < GreenTime
            && Math.Abs(Swerve.Ins!.OffsetIn(seconds, body) - Transform.Position.X) < Zone.X / 2 + BodyHalfWidth;
        _met.Transform.LocalScale =
            _waiting.Transform.LocalScale = Vector3.One with { Y = Maths.Clamp01((ahead - SinkEnd) / (SinkStart - SinkEnd)) };
        _met.SetActive(isMet);
        _waiting.SetActive(!isMet);
    }

    /// <summary>Hides the arrow for good, once the character has passed it or slid through it.</summary>
    private void Hide()
    {
        Enabled = false;
        _met.SetActive(false);
        _waiting.SetActive(false);
    }

    protected override void TriggerBegan(Collider other)
    {
        // A player who lifts the finger lets the character tumble over the arrows, which then do nothing.
        if (!Enabled || !PlayerInput.PointerHeld || Stuntman.Of(other) is not { ragdollMainRigid: { } body } character)
            return;
        Hide();
        _rush.Play();
        var speed = body.Velocity.Z;
        var newSpeed = MathF.Sqrt(speed * speed + 2 * IceBraking * _gain);
        character.SetWholeRagdollVelocity(body.Velocity with { Y = 1, Z = newSpeed });
        SfxManager.Instance?.PlaySound(ClipType.boostStart, 0.6f, newSpeed / NormalPitchSpeed, 0, false);
        Get<CoinsTriggerAdd>()?.Collect(Transform.Position);
    }

    /// <summary>Builds the painted trail that lies under the arrows on the ice.</summary>
    public static Mesh Trail(Vector3[] line)
    {
        var mesh = new MeshBuilder(955) { Variation = 0 }.Move(0, 0.03f, 0).Paint(Palette.White).Ribbon(line, TrailWidth + 0.7f);
        return mesh.Move(0, 0.02f, 0)
            .Ribbon(line, TrailWidth, colors: static i => i % 2 == 0 ? Lane : LaneLight)
            .Move(0, 0.01f, 0)
            .Paint(Light)
            .Chevron(line, TrailWidth * 0.36f)
            .Build("ice trail");
    }

    /// <summary>
    /// Builds an arrow that stands upright on the ice. It can be seen from afar, but is low enough to hide neither the character
    /// nor the goal.
    /// </summary>
    private static Mesh Gate(Color color)
    {
        var mesh = new MeshBuilder(954) { Variation = 0 };
        foreach (var (paint, edge, before) in (ReadOnlySpan<(Color, float, float)>)[(Palette.Navy, 0.14f, 0), (color, 0, -0.06f)])
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(paint.WithAlpha(0)).Face(
                    new(0, 0, 9),
                    new(0, ArrowTop + edge, before),
                    new(side * (ArrowHalfWidth + edge), ArrowBottom + ArrowThickness, before),
                    new(side * (ArrowHalfWidth + edge), ArrowBottom - edge, before),
                    new(0, ArrowTop - ArrowThickness - edge, before));
        return mesh.Build("ice arrow");
    }
}
