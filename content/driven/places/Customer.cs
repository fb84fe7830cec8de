namespace GameContent;

/// <summary>
/// A customer who waits for a parcel high above the fields. A rider who steers past her throws her the parcel. Without its weight, he is
/// faster.
/// </summary>
internal sealed class Customer : Component
{
    /// <summary>The rider throws the parcel in a zone that begins this many metres before the customer and ends at her.</summary>
    private const float ZoneLength = 22;

    /// <summary>How far below the rider's course the customer stands, in metres.</summary>
    private const float PlatformDepth = 8.5f;

    /// <summary>
    /// Width of the zone in which the rider throws the parcel, in metres. It is as wide as the platform that the customer stands on.
    /// </summary>
    private const float ZoneWidth = 2 * TerraceThings.LookoutRadius * ScaleInAir;

    /// <summary>Height of the zone in which the rider throws the parcel, in metres.</summary>
    private const float ZoneHeight = 16;

    /// <summary>Distance from which the customer's ring shows whether the rider is on course, in metres.</summary>
    private const float MarkedFrom = 65;

    /// <summary>
    /// Width of the zone around a parcel that stands on a lane of the ramp, in metres. Riders who touch the zone throw the parcel to the
    /// customer beside the lane.
    /// </summary>
    private const float LaneZoneWidth = 2.8f;

    /// <summary>Speed that a scooter gains when its rider has thrown a parcel to a customer beside a lane, in metres per second.</summary>
    private const float LaneSpeedGain = 1.6f;

    /// <summary>Time that a thrown parcel flies, in seconds.</summary>
    private const float ThrowTime = 0.55f;

    /// <summary>Height of a thrown parcel's arc, in metres.</summary>
    private const float ThrowHeight = 1;

    /// <summary>The parcel's scale as it leaves the hand, where it is close to the camera.</summary>
    private const float ScaleInHand = 0.35f;

    /// <summary>Factor by which the customer hops higher once she has the parcel.</summary>
    private const float JoyfulHop = 4;

    private const int Coins = 90;

    /// <summary>The customer is hidden when the camera is closer than this, in metres.</summary>
    private const float HiddenWithin = 14;

    /// <summary>Size of a customer in the air, as a multiple of her size beside a lane.</summary>
    private const float ScaleInAir = 1.5f;

    /// <summary>How high the customer raises her arms, in degrees.</summary>
    private const float ArmsRaised = 150;

    /// <summary>How far the customer waves her arms to each side, in degrees.</summary>
    private const float ArmsWave = 24;

    /// <summary>Where the parcel lands on the customer's platform.</summary>
    private static readonly Vector3 ParcelPlace = new(-0.7f, 0, -0.4f);

    public SceneObject parcel = null!;
    public CoinsTriggerAdd thanks = null!;
    public ParticlesEnabler joy = null!;
    public Swaying hop = null!;

    /// <summary>The ring that is shown around the customer while the rider would miss her.</summary>
    public SceneObject? missRing;

    /// <summary>The ring that is shown around the customer while the rider is on course.</summary>
    public SceneObject? hitRing;

    private Vector3 _thrownFrom;

    /// <summary>Progress of the parcel's flight, from 0 to 1. It is -1 before the throw.</summary>
    private float _flown = -1;

    /// <summary>Puts a customer high in the air.</summary>
    public static void Put(SceneBuilder s, SceneObject stop, int number)
    {
        stop.Above<FlightStops>()!.Get<ClearView>()!.near = HiddenWithin;
        var throwing = PutThrow(s, stop, new Vector3(0, 0, -ZoneLength / 2), ZoneWidth, ZoneLength);
        throwing.lift = 4;
        throwing.push = 0.12f;
        // Customers in the air are larger than those beside a lane, because players see them from high above, in front of bright fields.
        var customer = Wait(s, stop, throwing.Object, number);
        customer.thanks.Transform.LocalScale = new Vector3(ScaleInAir);
        customer.missRing = Ring(Palette.White, 0.3f);
        customer.hitRing = Ring(AirThings.Lit, 0.6f);
        customer.hitRing.SetActive(false);

        SceneObject Ring(Color color, float width) =>
            s.Put("Ring", Descent.Ring(TerraceThings.LookoutRadius, width, color.WithAlpha(0)), Paints.Shining, customer.thanks.Object)
                .WithoutShadow();
    }

    /// <summary>Puts a customer beside a lane. Her parcel stands on the lane, and riders who touch it throw it to her.</summary>
    /// <param name="lane">Where the parcel stands, relative to the customer.</param>
    public static void PutBesideLane(SceneBuilder s, SceneObject parent, Vector3 at, Vector3 lane, int number)
    {
        var stop = s.Object("Stop", parent, at);
        var throwing = PutThrow(s, stop, lane, LaneZoneWidth, 2);
        throwing.lift = 0;
        throwing.push = 0;
        throwing.min = LaneSpeedGain;
        var customer = Wait(s, stop, throwing.Object, number);
        customer.parcel.SetActive(true);
        customer.parcel.Transform.Position = throwing.Transform.Position;
    }

    private static AirThrow PutThrow(SceneBuilder s, SceneObject stop, Vector3 at, float wide, float deep)
    {
        var throwing = AirThrow.Put(s, stop, new Vector3(wide, ZoneHeight, deep));
        throwing.Transform.LocalPosition = at;
        throwing.AddRush(s, Palette.Gold, 2.4f);
        return throwing;
    }

    private static Customer Wait(SceneBuilder s, SceneObject stop, SceneObject throwing, int number)
    {
        var lookout = s.Put("Lookout", TerraceThings.Lookout, Paints.Matte, stop, new Vector3(0, -PlatformDepth, 0));
        var customer = throwing.Add<Customer>();
        customer.hop = PutWaving(s, lookout, new Vector3(0.9f, 0, 0.6f), number, 1.7f);
        customer.parcel = s.Put("Parcel", PileThings.Parcel(number), Paints.Matte, lookout, ParcelPlace);
        customer.parcel.SetActive(false);
        customer.thanks = lookout.Add<CoinsTriggerAdd>();
        customer.thanks.pointsToAdd = new PointsRange(Coins, Coins);
        customer.joy = EffectLooks.Glitter(s.Object("Joy", lookout)).Object.Add<ParticlesEnabler>();
        return customer;
    }

    /// <summary>Puts a figure that hops and waves with both arms.</summary>
    public static Swaying PutWaving(SceneBuilder s, SceneObject parent, Vector3 at, int number, float size)
    {
        var waiting = FigureArt
            .Put(s, "Customer", number % 2 == 0 ? Palette.Cyan : Palette.Pink, at, new Vector3(0, 180, 0), parent)
            .Object.Parent!;
        waiting.Transform.LocalScale = new Vector3(size);
        foreach (var (arm, side) in ((string, int)[])[("Left arm", -1), ("Right arm", 1)])
        {
            var wave = waiting.AllBelow<Transform>().First(joint => joint.Object.Name == arm).Object.Add<Swaying>();
            wave.Transform.LocalEuler = new Vector3(0, 0, side * ArmsRaised);
            wave.reach = default;
            wave.turn = new Vector3(0, 0, ArmsWave);
            wave.period = 0.5f;
            wave.phase = number * 0.3f;
        }
        var hop = waiting.Add<Swaying>();
        hop.reach = new Vector3(0, 0.3f, 0);
        hop.period = 0.6f;
        hop.phase = number * 0.3f;
        return hop;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (_flown >= 0 || AirThrow.FlierOf(other) is not { } flier)
            return;
        if (!parcel.ActiveSelf)
            parcel.Transform.Position = flier.Position;
        _flown = 0;
        _thrownFrom = parcel.Transform.LocalPosition - ParcelPlace;
        parcel.SetActive(true);
    }

    protected override void FrameStep()
    {
        ShowCourse();
        if (_flown < 0)
            return;
        _flown = Math.Min(_flown + Time.Delta / ThrowTime, 1);
        parcel.Transform.LocalScale = new Vector3(Maths.Lerp(ScaleInHand, 1, _flown));
        var height = 4 * ThrowHeight * _flown * (1 - _flown);
        parcel.Transform.LocalPosition = ParcelPlace + _thrownFrom * (1 - _flown) + new Vector3(0, height, 0);
        if (_flown < 1)
            return;
        Enabled = false;
        hop.reach *= JoyfulHop;
        joy.EnableParticles();
        thanks.AddPoints(parcel.Transform.Position);
        SfxManager.Instance?.PlaySound(ClipType.upgrade);
    }

    /// <summary>Shows the ring that tells whether the rider is on course.</summary>
    private void ShowCourse()
    {
        if (missRing == null)
            return;
        var stand = thanks.Transform.Position;
        var leads = _flown < 0 && RagdollController.Ins is { IsSteered: true } rider && stand.Z - rider.position.Z is > 0 and < MarkedFrom
            && Math.Abs(rider.Get<HeroSteering>()!.PassesAt(stand.Z) - stand.X) < ZoneWidth / 2;
        missRing.SetActive(_flown < 0 && !leads);
        hitRing!.SetActive(leads);
    }
}
