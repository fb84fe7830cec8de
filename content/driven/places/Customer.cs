namespace GameContent;

/// <summary>
/// Waits for a parcel, high above the fields: whoever is steered her way throws it ahead to her, and flies on the lighter.
/// </summary>
internal sealed class Customer : Component
{
    /// <summary>Metres before her in which one can throw, up to where she stands: nobody flies over her in vain.</summary>
    private const float Ahead = 22;

    /// <summary>Metres below who comes by.</summary>
    private const float Below = 8.5f;

    // Of the place from where one can throw. In the air it is as wide as what she stands on.
    private const float Wide = 2 * TerraceThings.LookoutRadius * Large;
    private const float High = 16;

    /// <summary>Metres: from there on it is seen whether the finger leads to her.</summary>
    private const float Far = 65;

    /// <summary>Metres: who rides past a parcel on a lane leaves it there.</summary>
    private const float Reach = 2.8f;

    /// <summary>Metres a second by which a scooter is faster without it.</summary>
    private const float LaneGain = 1.6f;

    /// <summary>Seconds that a parcel flies, and metres by which it rises on its way.</summary>
    private const float Flight = 0.55f;
    private const float Rise = 1;

    /// <summary>In the hand that throws it: seen from above, it is near to the eye.</summary>
    private const float InHand = 0.35f;

    /// <summary>So much higher she hops once she has it.</summary>
    private const float Joyful = 4;

    private const int Worth = 90;

    /// <summary>Metres: who has passed her sees her no more.</summary>
    private const float FromEye = 14;

    /// <summary>In the air, as a share of her size beside a lane.</summary>
    private const float Large = 1.5f;

    // Degrees: her arms are up, and wave so far to each side.
    private const float Raised = 150;
    private const float Waving = 24;

    /// <summary>Where she has room for it.</summary>
    private static readonly Vector3 Mat = new(-0.7f, 0, -0.4f);

    public SceneObject parcel = null!;
    public CoinsTriggerAdd thanks = null!;
    public ParticlesEnabler joy = null!;
    public Swaying hop = null!;

    /// <summary>Around her, while he would pass beside her, and while he comes to her.</summary>
    public SceneObject? missed, met;

    private Vector3 _from;
    private float _flown = -1;

    /// <summary>High in the air.</summary>
    public static void Put(SceneBuilder s, SceneObject stop, int number)
    {
        stop.Above<FlightWay>()!.Get<ClearView>()!.near = FromEye;
        var throwing = PutThrow(s, stop, new Vector3(0, 0, -Ahead / 2), Wide, Ahead);
        throwing.lift = 9;
        throwing.push = 0.12f;
        // Seen from high above she is small, and the fields below her are bright.
        var customer = Wait(s, stop, throwing.Object, number);
        customer.thanks.Transform.LocalScale = new Vector3(Large);
        customer.missed = Ring(Palette.White, 0.3f);
        customer.met = Ring(AirThings.Lit, 0.6f);
        customer.met.SetActive(false);

        SceneObject Ring(Color color, float width) =>
            s.Put("Ring", Descent.Ring(TerraceThings.LookoutRadius, width, color.WithAlpha(0)), Paints.Shining, customer.thanks.Object)
                .WithoutShadow();
    }

    /// <summary>Beside a lane, on which her parcel stands: whoever rides into it throws it to her.</summary>
    /// <param name="lane">Where it stands, from her.</param>
    public static void PutBesideLane(SceneBuilder s, SceneObject parent, Vector3 at, Vector3 lane, int number)
    {
        var stop = s.Object("Stop", parent, at);
        var throwing = PutThrow(s, stop, lane, Reach, 2);
        throwing.lift = 0;
        throwing.push = 0;
        throwing.least = LaneGain;
        var customer = Wait(s, stop, throwing.Object, number);
        customer.parcel.SetActive(true);
        customer.parcel.Transform.Position = throwing.Transform.Position;
    }

    private static AirThrow PutThrow(SceneBuilder s, SceneObject stop, Vector3 at, float wide, float deep)
    {
        var throwing = AirThrow.Put(s, stop, new Vector3(wide, High, deep));
        throwing.Transform.LocalPosition = at;
        throwing.AddRush(s, Palette.Gold, 2.4f);
        return throwing;
    }

    private static Customer Wait(SceneBuilder s, SceneObject stop, SceneObject throwing, int number)
    {
        var lookout = s.Put("Lookout", TerraceThings.Lookout, Paints.Matte, stop, new Vector3(0, -Below, 0));
        var customer = throwing.Add<Customer>();
        customer.hop = PutWaving(s, lookout, new Vector3(0.9f, 0, 0.6f), number, 1.7f);
        customer.parcel = s.Put("Parcel", PileThings.Parcel(number), Paints.Matte, lookout, Mat);
        customer.parcel.SetActive(false);
        customer.thanks = lookout.Add<CoinsTriggerAdd>();
        customer.thanks.pointsToAdd = new PointsRange(Worth, Worth);
        customer.joy = EffectLooks.Glitter(s.Object("Joy", lookout)).Object.Add<ParticlesEnabler>();
        return customer;
    }

    /// <summary>Somebody who hops and waves with both arms.</summary>
    public static Swaying PutWaving(SceneBuilder s, SceneObject parent, Vector3 at, int number, float size)
    {
        var waiting = FigureArt
            .Put(s, "Customer", number % 2 == 0 ? Palette.Cyan : Palette.Pink, at, new Vector3(0, 180, 0), parent)
            .Object.Parent!;
        waiting.Transform.LocalScale = new Vector3(size);
        foreach (var (arm, side) in ((string, int)[])[("Left arm", -1), ("Right arm", 1)])
        {
            var wave = waiting.AllBelow<Transform>().First(joint => joint.Object.Name == arm).Object.Add<Swaying>();
            wave.Transform.LocalEuler = new Vector3(0, 0, side * Raised);
            wave.reach = default;
            wave.turn = new Vector3(0, 0, Waving);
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
        _from = parcel.Transform.LocalPosition - Mat;
        parcel.SetActive(true);
    }

    protected override void FrameStep()
    {
        Mark();
        if (_flown < 0)
            return;
        _flown = Math.Min(_flown + Time.Delta / Flight, 1);
        parcel.Transform.LocalScale = new Vector3(Maths.Lerp(InHand, 1, _flown));
        parcel.Transform.LocalPosition = Mat + _from * (1 - _flown) + new Vector3(0, 4 * Rise * _flown * (1 - _flown), 0);
        if (_flown < 1)
            return;
        Enabled = false;
        hop.reach *= Joyful;
        joy.EnableParticles();
        thanks.AddPoints(parcel.Transform.Position);
        SfxManager.Instance?.PlaySound(ClipType.upgrade);
    }

    private void Mark()
    {
        if (missed == null)
            return;
        var stand = thanks.Transform.Position;
        var leads = _flown < 0 && RagdollController.Ins is { IsSteered: true } rider && stand.Z - rider.position.Z is > 0 and < Far
            && Math.Abs(rider.Get<HeroSteering>()!.PassesAt(stand.Z) - stand.X) < Wide / 2;
        missed.SetActive(_flown < 0 && !leads);
        met!.SetActive(leads);
    }
}
