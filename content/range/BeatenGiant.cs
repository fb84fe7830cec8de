namespace GameContent;

/// <summary>
/// A giant villain who has been hit: the winner punches him in the face, and he falls and sits dazed with the winner on his
/// head. Wreckage around him fills the frame.
/// </summary>
internal sealed class BeatenGiant : Component
{
    /// <summary>Scale of the beaten villain. The winner has a scale of 1.</summary>
    private const float Scale = 2;

    /// <summary>Time from the hit until the winner's fist leaves the villain's face, in seconds of real time.</summary>
    public const float PunchTime = 0.4f;

    /// <summary>Time from the hit until the villain sits on the ground, in seconds of real time.</summary>
    public const float SitTime = 0.58f;

    /// <summary>Height of the villain's head while he sits, in metres.</summary>
    private const float SeatedHeight = 1.84f;

    /// <summary>Position of the winner's feet during the punch, relative to the villain's place, in metres.</summary>
    private static readonly Vector3 PunchPlace = new(-0.62f, 1.72f, -0.2f);

    /// <summary>Velocity with which the winner jumps onto the villain's head after the punch, in metres per second.</summary>
    private static readonly Vector3 JumpVelocity = new(1.45f, 2.9f, 0.35f);

    private const float StarSize = 3.2f;

    /// <summary>
    /// The stars that circle the dazed villain are this far below the top of his head, in metres, so that his face stays visible.
    /// </summary>
    private const float StarsBelowHead = 0.3f;

    private static readonly Curve StarGrowth = Curve.Lines((0, 0.9f), (0.12f, 1.1f), (0.8f, 0.95f), (1, 0.2f));

    /// <summary>Height of the area that the camera shows during the punch, in metres.</summary>
    private const float PunchFrameHeight = 5.4f;

    /// <summary>Height of the area that the camera shows after the punch, in metres.</summary>
    private const float FrameHeight = 6.2f;

    /// <summary>
    /// Height of the area that the camera shows after the punch, in metres, while the buttons of the result screen are visible.
    /// </summary>
    private const float FrameHeightWithButtons = 6.8f;

    /// <summary>Height of the point that the camera looks at after the punch, in metres.</summary>
    private const float LookHeight = 2.35f;

    /// <summary>Height of the point that the camera looks at after the punch when the buttons of the result are shown, in metres.</summary>
    private const float LookHeightWithButtons = 2.65f;

    /// <summary>How far to the right of the villain the camera looks during the punch, in metres.</summary>
    private const float PunchLookOffset = -0.1f;

    /// <summary>Height above the ground of the point that the camera looks at during the punch, in metres.</summary>
    private const float PunchLookHeight = 2.15f;

    /// <summary>Where the fist hits, relative to the villain.</summary>
    private static readonly Vector3 FistPlace = new(-0.3f, 2.65f, 0.3f);

    private const float View = 50;
    private const float CameraHeight = 1.5f;
    private const float Tilt = 3;

    /// <summary>Angle of the camera around the villain, in degrees. At 180, it would be straight in front of him.</summary>
    private const float CameraAngle = 172;

    /// <summary>Offset from where the villain stood to where he falls.</summary>
    public Vector3 fall;

    /// <summary>
    /// Angle by which the villain and the camera turn at the hit, in degrees. It is chosen so that typical scenery of the level is behind
    /// him.
    /// </summary>
    public float turn;

    /// <summary>The wreckage around the villain.</summary>
    public SceneObject wreck = null!;

    public ParticleSystem star = null!;

    private float _time;

    /// <summary>Where the villain sits on the ground.</summary>
    public Vector3 Place { get; private set; }

    /// <summary>Height of the top of the giant's head, where the winner stands, in metres.</summary>
    public float HeadHeight => Place.Y + SeatedHeight;

    /// <summary>Where the winner's feet are during the punch, and his speed after it.</summary>
    public (Vector3 Feet, Vector3 Speed) Punch =>
        (Place + Vector3.Transform(PunchPlace, Rotation), Vector3.Transform(JumpVelocity, Rotation));

    private Quaternion Rotation => Maths.FromEuler(0, turn, 0);

    /// <param name="at">Where the villain stands.</param>
    /// <param name="fall">Offset from the place where the villain stands to the place where he falls.</param>
    /// <param name="turn">Angle by which the villain and the camera turn at the hit, in degrees.</param>
    /// <param name="ground">Colours of the ground, which breaks under the villain.</param>
    public static void AddTo(SceneBuilder s, VillainContainer villain, Vector3 at, Vector3 fall, float turn, Color[] ground)
    {
        var giant = villain.Object.Add<BeatenGiant>();
        var place = s.Object("Beaten", villain.Transform.Parent!.Object, at + fall, new Vector3(0, turn, 0));
        giant.fall = fall;
        giant.turn = turn;
        giant.wreck = s.Put("Wreck", s.Shared($"mesh wreck {ground[0]}", () => Wreck(ground)), Paints.Matte, place);
        giant.wreck.SetActive(false);
        var crown = s.Object("Crown", place, new Vector3(0, SeatedHeight - StarsBelowHead, 0)).Transform;
        DizzyStars.AddTo(s, s.Object("Stars", place, scale: new Vector3(1.5f)), () => giant._time > SitTime ? crown : null);
        giant.star = EffectLooks.Impact(s.Object("Star", place, FistPlace), Palette.Yellow, StarSize);
        foreach (var part in giant.star.AllBelow<ParticleSystem>())
            if (part.Look.Speed.To == 0)
                part.Look = part.Look with { Life = SitTime, SizeOverLife = StarGrowth };
    }

    /// <summary>Broken slabs beside and behind the villain. In front they would hide him.</summary>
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

    protected override void OnFirstFrame() => Place = Transform.Position + fall;

    protected override void LateStep()
    {
        if (!GameManager.win)
            return;
        if (_time == 0 && Get<VillainContainer>() is { } villain)
        {
            Transform.SetPose(Place, Rotation * Transform.Rotation);
            Transform.LocalScale = new Vector3(Scale / villain.scale);
            star.Play();
        }
        _time += Time.RealDelta;
        wreck.SetActive(_time > PunchTime);
    }

    /// <summary>Returns the camera shot of the villain and the winner, relative to the villain's position.</summary>
    public Shot Seen(PageFraming page)
    {
        var punch = 1 - Maths.Soften(Maths.Clamp01((_time - PunchTime) / (SitTime - PunchTime)));
        var reach = Maths.Lerp(
            page.Toward(FrameHeight, FrameHeightWithButtons),
            PunchFrameHeight,
            punch
        ) / 2 / MathF.Tan(View / 2 * Maths.ToRadians);
        return new Shot(
            new(0, CameraHeight, reach),
            new(0, Maths.Lerp(page.Toward(LookHeight, LookHeightWithButtons), PunchLookHeight, punch), 0),
            View,
            Tilt
        )
            .Turned(Maths.FromEuler(0, CameraAngle, 0))
            .Moved(punch * PunchLookOffset * Vector3.UnitX)
            .Turned(Rotation);
    }
}
