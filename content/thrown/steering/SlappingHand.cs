namespace GameContent;

/// <summary>
/// A giant hand on a roof that slaps a landing character, who then flies to the next roof. The last hand slaps him as far as the villain's
/// house.
/// </summary>
internal sealed class SlappingHand : Component
{
    private const string Arm = "Arm";

    /// <summary>Time from the character's landing until the hand hits him, in seconds.</summary>
    private const float HitTime = 0.09f;

    private const int Coins = 40;

    private static readonly Vector3 DrawnBack = new(-28, 0, 180);
    private static readonly Vector3 AtHit = new(62, 0, 180);

    /// <summary>
    /// Size of the zone around the hand in which a character is hit, in metres. It is larger than the hand, so that near misses
    /// count as hits.
    /// </summary>
    private static readonly Vector3 Zone = new(3.6f, 6, 6.5f);

    /// <summary>Distance from the hand to the middle of the zone in which a character is hit, in metres.</summary>
    private const float ZoneOffset = 0.5f;

    /// <summary>
    /// A character is still hit if his middle is this far to the side of the zone, in metres, because his arms and legs reach into it.
    /// </summary>
    private const float LimbReach = 0.7f;

    /// <summary>
    /// The hand also hits a character who lands up to this many metres before the zone, because he slides into it. It also hits a character
    /// who lands up to this many metres behind the zone, because he has flown through it.
    /// </summary>
    private const float LandingTolerance = 3;

    /// <summary>A hit leaves the character at least this fraction of his forward speed.</summary>
    private const float MinKeptSpeed = 0.72f;

    /// <summary>
    /// Upward speed of a character after the hand has hit him, and his minimum forward speed after the last hand, in metres per second.
    /// </summary>
    private static readonly Vector3 SlapVelocity = new(0, 7.6f, 8.6f);

    /// <summary>Highest forward speed of a character after the last hand has hit him, in metres per second.</summary>
    private const float MaxLastSpeed = 12.5f;

    /// <summary>Flight time from one slapping hand to the next, in seconds.</summary>
    private const float HopTime = 1.6f;

    /// <summary>Flight time from the last slapping hand down to the street, in seconds.</summary>
    private const float LastHopTime = 1.9f;

    private const float ArmScale = 1.25f;

    /// <summary>Height of the giant hand's palm above the elbow, in metres.</summary>
    private const float PalmHeight = 3.9f;

    private ClipPlayer _strike = null!;
    private Transform _arm = null!;
    private ParticleSystem _burst = null!;

    /// <summary>Minimum forward speed of a character after this hand has hit him, in metres per second.</summary>
    private float _forwardSpeed;

    /// <summary>
    /// True for the next hand, which is marked by a ring. Only this hand slaps the character onward. Otherwise players could get ahead
    /// without steering.
    /// </summary>
    public bool isNext;

    /// <param name="distance">Metres to the next hand, or from the last one to the villain's house.</param>
    public static void Put(SceneBuilder s, SceneObject roof, Vector3 at, float distance, bool isLast)
    {
        var place = s.Object("Hand", roof, at);
        var arm = s.Put(Arm, StrikerArt.Arm, Paints.Shining, place, new Vector3(0, -0.6f, 0), DrawnBack, ArmScale);
        var clips = place.Add<ClipPlayer>();
        clips.PlayAutomatically = false;
        clips.AddClip(new AnimationClip("slap").Turn(Arm, (0, DrawnBack), (HitTime, AtHit), (0.6f, AtHit), (1.4f, DrawnBack)));
        place.AddZone(new Vector3(0, Zone.Y / 2, ZoneOffset), Zone);
        var hand = place.Add<SlappingHand>();
        hand._arm = arm.Transform;
        hand._burst = EffectLooks.Impact(s.Object("Burst", place), Palette.Yellow, 1.6f);
        hand._strike = clips;
        hand._forwardSpeed = isLast ? Maths.Clamp(distance / LastHopTime, SlapVelocity.Z, MaxLastSpeed) : distance / HopTime;
        place.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Coins, Coins);
    }

    /// <summary>True if a character who lands at this place will be hit.</summary>
    public bool Reaches(Vector3 place) =>
        Enabled
        && place - Transform.Position is var distance
        && Math.Abs(distance.X) < Zone.X / 2 + LimbReach
        && Math.Abs(distance.Z - ZoneOffset) < Zone.Z / 2 + LandingTolerance;

    /// <summary>Moves and stretches the arm so that its palm meets the character.</summary>
    private void ReachFor(Vector3 at)
    {
        Transform.Position = Transform.Position with { X = at.X, Z = at.Z };
        _arm.LocalScale = new Vector3(Maths.Clamp((at.Y - _arm.Position.Y) / PalmHeight, 1, 2));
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
        character.SetWholeRagdollVelocity(
            SlapVelocity with { Z = Math.Max(_forwardSpeed, character.ragdollMainRigid!.Velocity.Z * MinKeptSpeed) }
        );
        SfxManager.Instance?.PlaySound(ClipType.slap);
        Search.First<SpeedGain>()?.ShowWord("great");
        Get<CoinsTriggerAdd>()!.Collect(Transform.Position + 2 * Vector3.UnitY);
    }
}
