namespace GameContent;

/// <summary>
/// A giant villain who is hit: he gets a fist in his face, and then sits dazed in what he has fallen into, with the winner on his
/// head. All that stands before his place fills the picture behind them.
/// </summary>
internal sealed class BeatenGiant : Component
{
    /// <summary>Of the villain: how large he is beside the winner.</summary>
    private const float Size = 2;

    /// <summary>Seconds in real time for which the fist is in his face, and until he sits.</summary>
    public const float Struck = 0.4f;
    public const float Sits = 0.58f;

    /// <summary>Metres from the ground to the top of his head as he sits.</summary>
    private const float Seated = 1.84f;

    // Of the winner's feet, from where the villain stands, as he strikes, as the player sees both; and metres a second, which
    // lead from there onto his head.
    private static readonly Vector3 Strikes = new(-0.62f, 1.72f, -0.2f);
    private static readonly Vector3 Leap = new(1.45f, 2.9f, 0.35f);

    private const float StarSize = 3.2f;

    /// <summary>Metres from the top of his head down to where those that he sees are looked for: they leave his face free.</summary>
    private const float Stars = 0.3f;

    private static readonly Curve AtOnce = Curve.Lines((0, 0.9f), (0.12f, 1.1f), (0.8f, 0.95f), (1, 0.2f));

    // Metres of the picture's height, for the blow, after it and with the buttons; and from the ground to its middle.
    private const float Near = 5.4f;
    private const float High = 6.2f;
    private const float WithButtons = 6.8f;
    private const float Middle = 2.35f;
    private const float MiddleWithButtons = 2.65f;

    // Metres, of the middle as he is struck: to the left of him, and above the ground.
    private const float Aside = -0.1f;
    private const float Chest = 2.15f;

    /// <summary>Where the fist meets him, from his place.</summary>
    private static readonly Vector3 Contact = new(-0.3f, 2.65f, 0.3f);

    private const float View = 50;
    private const float EyeHeight = 1.5f;
    private const float Tilt = 3;

    /// <summary>Degrees by which the eye is beside the villain's way.</summary>
    private const float Turn = 172;

    /// <summary>Where he is then, from where he stood.</summary>
    public Vector3 way;

    /// <summary>Degrees by which he turns as he is hit, and the eye around him: behind him is what the place is known by.</summary>
    public float turn;

    /// <summary>What he has fallen into.</summary>
    public SceneObject wreck = null!;

    public ParticleSystem star = null!;

    private float _since;

    /// <summary>On the ground.</summary>
    public Vector3 Place { get; private set; }

    /// <summary>Metres, of what the winner comes to stand on.</summary>
    public float Top => Place.Y + Seated;

    /// <summary>Where the winner strikes, and his speed after that.</summary>
    public (Vector3 Feet, Vector3 Speed) Blow => (Place + Vector3.Transform(Strikes, Turned), Vector3.Transform(Leap, Turned));

    private Quaternion Turned => Maths.FromEuler(0, turn, 0);

    /// <param name="at">Where he stands.</param>
    /// <param name="way">See there.</param>
    /// <param name="turn">See there.</param>
    /// <param name="ground">The colours of what breaks there.</param>
    public static void AddTo(SceneBuilder s, VillainContainer villain, Vector3 at, Vector3 way, float turn, Color[] ground)
    {
        var giant = villain.Object.Add<BeatenGiant>();
        var place = s.Object("Beaten", villain.Transform.Parent!.Object, at + way, new Vector3(0, turn, 0));
        giant.way = way;
        giant.turn = turn;
        giant.wreck = s.Put("Wreck", s.Shared($"mesh wreck {ground[0]}", () => Wreck(ground)), Paints.Matte, place);
        giant.wreck.SetActive(false);
        var crown = s.Object("Crown", place, new Vector3(0, Seated - Stars, 0)).Transform;
        DizzyStars.AddTo(s, s.Object("Stars", place, scale: new Vector3(1.5f)), () => giant._since > Sits ? crown : null);
        giant.star = EffectLooks.Impact(s.Object("Star", place, Contact), Palette.Yellow, StarSize);
        foreach (var part in giant.star.AllBelow<ParticleSystem>())
            if (part.Look.Speed.To == 0)
                part.Look = part.Look with { Life = Sits, SizeOverLife = AtOnce };
    }

    /// <summary>Slabs stand up around him; before him they would hide him.</summary>
    private static Mesh Wreck(Color[] colors)
    {
        const int slabs = 13;
        var mesh = new MeshBuilder(328) { Variation = 0.04f };
        var source = new ChanceSource(328);
        for (var i = 0; i < slabs; i++)
        {
            var turn = Maths.Lerp(-118, 118, i / (slabs - 1f));
            var high = source.Range(1, 2.1f) * (1 - Math.Abs(turn) / 260);
            var wide = source.Range(0.5f, 0.8f);
            mesh.Push().Turn(0, turn, 0).Move(0, -0.2f, 1.15f + i % 2 * 0.25f).Turn(source.Range(24, 44), 0, source.Range(-14, 14));
            mesh.Paint(colors[i % colors.Length]).Box(new(0, high / 2, 0), new(wide, high, 0.2f), 0.05f).Pop();
        }
        return mesh.Build("wreck");
    }

    protected override void OnFirstFrame() => Place = Transform.Position + way;

    protected override void LateStep()
    {
        if (!GameManager.win)
            return;
        if (_since == 0 && Get<VillainContainer>() is { } villain)
        {
            Transform.SetPose(Place, Turned * Transform.Rotation);
            Transform.LocalScale = new Vector3(Size / villain.scale);
            star.Play();
        }
        _since += Time.RealDelta;
        wreck.SetActive(_since > Struck);
    }

    /// <summary>Both, from his place.</summary>
    public Shot Seen(PageFraming page)
    {
        var blow = 1 - Maths.Soften(Maths.Clamp01((_since - Struck) / (Sits - Struck)));
        var reach = Maths.Lerp(page.Toward(High, WithButtons), Near, blow) / 2 / MathF.Tan(View / 2 * Maths.ToRadians);
        return new Shot(new(0, EyeHeight, reach), new(0, Maths.Lerp(page.Toward(Middle, MiddleWithButtons), Chest, blow), 0), View, Tilt)
            .Turned(Maths.FromEuler(0, Turn, 0))
            .Moved(blow * Aside * Vector3.UnitX)
            .Turned(Turned);
    }
}
