namespace GameContent;

/// <summary>Waits on a roof, and slaps whoever comes to it on to the next one, or far away if it is the last.</summary>
internal sealed class SlappingHand : Component
{
    private const string Arm = "Arm";

    /// <summary>Seconds until it has struck.</summary>
    private const float Meets = 0.09f;

    private const int Worth = 40;

    private static readonly Vector3 Drawn = new(-28, 0, 180);
    private static readonly Vector3 Struck = new(62, 0, 180);

    /// <summary>Who is roughly there is struck, too.</summary>
    private static readonly Vector3 Room = new(3.6f, 6, 6.5f);

    /// <summary>Metres from a hand to the middle of that.</summary>
    private const float Ahead = 0.5f;

    // Metres: by which his arms and legs reach into it from beside, and from where he slides into it, or has come down through it.
    private const float Limbs = 0.7f;
    private const float Slack = 3;

    /// <summary>The share of the character's own forward speed that each hand leaves at least.</summary>
    private const float Kept = 0.72f;

    // Metres a second, and the most that the last one gives ahead.
    private static readonly Vector3 Slap = new(0, 7.6f, 8.6f);
    private const float Farthest = 12.5f;

    /// <summary>Seconds from one hand to the next, and from the last one down to the street.</summary>
    private const float Hop = 1.6f;
    private const float Fall = 1.9f;

    /// <summary>Of the arm as it waits, and of its palm above its elbow, in metres.</summary>
    private const float Size = 1.25f;
    private const float Palm = 3.9f;

    private ClipPlayer _strike = null!;
    private Transform _arm = null!;
    private ParticleSystem _burst = null!;

    /// <summary>Metres a second ahead at least.</summary>
    private float _pace;

    /// <summary>The ring lies around it. No other hand strikes: nobody is to get on by a hand that he was not steered to.</summary>
    public bool isNext;

    /// <param name="way">Metres to the next hand, or from the last one to the house of the villain.</param>
    public static void Put(SceneBuilder s, SceneObject roof, Vector3 at, float way, bool isLast)
    {
        var place = s.Object("Hand", roof, at);
        var arm = s.Put(Arm, StrikerArt.Arm, Paints.Shining, place, new Vector3(0, -0.6f, 0), Drawn, Size);
        var clips = place.Add<ClipPlayer>();
        clips.PlayAutomatically = false;
        clips.AddClip(new AnimationClip("slap").Turn(Arm, (0, Drawn), (Meets, Struck), (0.6f, Struck), (1.4f, Drawn)));
        place.AddZone(new Vector3(0, Room.Y / 2, Ahead), Room);
        var hand = place.Add<SlappingHand>();
        hand._arm = arm.Transform;
        hand._burst = EffectLooks.Impact(s.Object("Burst", place), Palette.Yellow, 1.6f);
        hand._strike = clips;
        hand._pace = isLast ? Maths.Clamp(way / Fall, Slap.Z, Farthest) : way / Hop;
        place.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Worth, Worth);
    }

    /// <summary>Who comes down there is struck.</summary>
    public bool Reaches(Vector3 place) =>
        Enabled
        && place - Transform.Position is var way
        && Math.Abs(way.X) < Room.X / 2 + Limbs
        && Math.Abs(way.Z - Ahead) < Room.Z / 2 + Slack;

    /// <summary>Its palm is seen to meet him, however high he comes.</summary>
    private void ReachFor(Vector3 at)
    {
        Transform.Position = Transform.Position with { X = at.X, Z = at.Z };
        _arm.LocalScale = new Vector3(Maths.Clamp((at.Y - _arm.Position.Y) / Palm, 1, 2));
        _burst.Transform.Position = at;
        _burst.Play();
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || !isNext || !GameManager.inGameplay || Stuntman.Of(other) is not { } character)
            return;
        Enabled = false;
        ReachFor(character.position);
        _strike.Play();
        character.SetWholeRagdollVelocity(Slap with { Z = Math.Max(_pace, character.ragdollMainRigid!.Velocity.Z * Kept) });
        SfxManager.Instance?.PlaySound(ClipType.slap);
        Search.First<SpeedGain>()?.Call("great");
        Get<CoinsTriggerAdd>()!.Collect(Transform.Position + 2 * Vector3.UnitY);
    }
}
