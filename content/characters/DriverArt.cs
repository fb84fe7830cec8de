namespace GameContent;

/// <summary>Meshes of a racing driver in overalls, with a helmet too big for him. Material slot 0 is cloth, slot 1 is glossy.</summary>
internal sealed class DriverArt
{
    private static readonly Color Visor = Color.Hex("22305C");
    private static readonly Color Glint = Color.Hex("8FD3F2");

    /// <summary>
    /// Share of the driver's brightness that comes from lamps and the sun. The rest is his own glow. Otherwise he would be a dark lump
    /// from behind.
    /// </summary>
    private const float LitShare = 0.5f;

    private readonly MeshBuilder _mesh = new(51) { Variation = 0.035f };
    private readonly Suit _suit;
    private readonly Vector3[]? _pose;

    private DriverArt(Suit suit, bool isWhole = true, Vector3[]? pose = null)
    {
        _suit = suit;
        _pose = pose;
        if (!isWhole)
        {
            AddHelmet();
            return;
        }
        AddTorso();
        AddHelmet();
        AddSide(3, -1);
        AddSide(9, 1);
    }

    public static Mesh Mesh(Suit suit) =>
        ContentStore.Shared(
            $"mesh driver {suit.Name}",
            () =>
                new DriverArt(suit with { Cloth = suit.Cloth.WithAlpha(LitShare), Helmet = suit.Helmet.WithAlpha(LitShare) })._mesh.Build(
                    $"driver {suit.Name}"
                )
        );

    /// <summary>The driver with all limbs spread, for pictures.</summary>
    public static Mesh Flying(Suit suit) => new DriverArt(suit, pose: DriverPose.Star)._mesh.Build("flying " + suit.Name);

    public static Sprite Portrait(Suit suit) => GameContent.Portrait.Of(
        "driver " + suit.Name,
        new Vector3(4, 150, 0),
        mesh =>
        {
            mesh.Add(new DriverArt(suit, isWhole: false)._mesh.Build("driver head"));
            if (suit.Hat is { } hat)
                mesh.Onto(DriverBody.Head).Move(LooseHat.Place).Add(hat());
        });

    private MeshBuilder Limb(int index, Color color, int slot = 0)
    {
        _mesh.Onto(index).Paint(color, slot);
        if (_pose != null)
            _mesh.Place = DriverBody.PlaceOf(index, _pose);
        return _mesh;
    }

    private void AddTorso()
    {
        Limb(DriverBody.Hips, _suit.Cloth).Box(new(0, -0.01f, 0), new(0.33f, 0.2f, 0.23f), 0.06f);
        _mesh.Paint(_suit.Trim).Box(new(0, 0.085f, 0), new(0.335f, 0.05f, 0.235f), 0.02f);
        // The chest is wide at the shoulders and narrow at the belt.
        Limb(DriverBody.Chest, _suit.Cloth)
            .Loft([Ring(0, 0.155f, 0.11f), Ring(0.21f, 0.185f, 0.135f), Ring(0.34f, 0.205f, 0.125f), Ring(0.405f, 0.12f, 0.085f)]);
        _mesh
            .Paint(_suit.Trim)
            .Beam(new(0, 0.01f, 0.112f), new(0, 0.21f, 0.137f), 0.05f, 0.02f)
            .Beam(new(0, 0.21f, 0.137f), new(0, 0.37f, 0.114f), 0.05f, 0.02f);
        // A band across the driver's back.
        _mesh.Beam(new(-0.16f, 0.25f, -0.128f), new(0.16f, 0.25f, -0.128f), 0.06f, 0.03f);
        _mesh.Paint(_suit.Helmet).Box(new(0.1f, 0.27f, 0.13f), new(0.09f, 0.06f, 0.03f), 0.008f);
        _mesh.Paint(_suit.Trim).Cylinder(new(0, 0.38f, 0), 0.085f, 0.06f, 8, 0.075f);
    }

    /// <summary>Outline of a driver's chest at one height. The chest's surface connects several of these outlines.</summary>
    internal static Vector3[] Ring(float y, float x, float z)
    {
        var cut = z * 0.45f;
        return
        [
            new(x, y, z - cut), new(x - cut, y, z), new(cut - x, y, z), new(-x, y, z - cut),
            new(-x, y, cut - z), new(cut - x, y, -z), new(x - cut, y, -z), new(x, y, cut - z),
        ];
    }

    private void AddHelmet()
    {
        Limb(DriverBody.Head, _suit.Helmet, 1).Move(0, 0.185f, 0);
        Vector2[] shell =
        [
            new(0.115f, -0.175f),
            new(0.165f, -0.15f),
            new(0.197f, -0.06f),
            new(0.202f, 0.03f),
            new(0.177f, 0.115f),
            new(0.115f, 0.175f),
            new(0.03f, 0.2f),
        ];
        _mesh.Push().Scale(1, 1, 1.08f).Lathe(shell, 12).Pop();
        // Add a stripe that runs over the helmet, from the brow to the neck.
        var stripe = new Vector3[11];
        for (var i = 0; i < stripe.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((24 + i * 16) * Maths.ToRadians);
            stripe[i] = new(0, sin * 0.212f, cos * 0.229f);
        }
        _mesh.Paint(_suit.Stripe).Ribbon(stripe, 0.09f, 0.02f);
        AddBand(Visor, 0.204f, 0.082f, 0.216f, -0.048f);
        AddBand(Glint, 0.21f, 0.062f, 0.214f, 0.026f, 4, 5);
        AddBand(_suit.Stripe, 0.208f, -0.078f, 0.196f, -0.115f);
        if (_suit.HasEyes)
            AddEyes();
    }

    /// <summary>Adds wide open eyes that are not quite straight.</summary>
    private void AddEyes()
    {
        foreach (var x in (ReadOnlySpan<int>)[-1, 1])
        {
            _mesh.Paint(Palette.White).Blob(new(x * 0.08f, 0.025f, 0.2f), new Vector3(0.072f, 0.085f, 0.04f), 0);
            _mesh.Paint(Palette.Dark).Blob(new(x * 0.068f, 0.03f + x * 0.008f, 0.232f), new Vector3(0.03f, 0.036f, 0.018f), 0);
        }
    }

    /// <summary>Adds a band around the face, from one side of the helmet to the other. The band follows the helmet's shape.</summary>
    private void AddBand(Color color, float upper, float top, float lower, float bottom, int from = 0, int to = 6)
    {
        _mesh.Paint(color);
        for (var i = from; i < to; i++)
            _mesh.Face(default, At(i, lower, bottom), At(i + 1, lower, bottom), At(i + 1, upper, top), At(i, upper, top));

        Vector3 At(int step, float radius, float y)
        {
            var (sin, cos) = MathF.SinCos((step - 3) / 3f * 66 * Maths.ToRadians);
            return new(sin * radius, y, cos * radius * 1.09f);
        }
    }

    private void AddSide(int first, int x)
    {
        Limb(first, _suit.Cloth).Blob(new(x * 0.005f, -0.02f, 0), 0.086f, 0);
        _mesh.Rod(new(x * 0.01f, -0.01f, 0), new(x * 0.05f, -0.25f, 0), 0.073f, 7, 0.061f);
        _mesh.Paint(_suit.Trim).Rod(new(x * 0.032f, -0.135f, 0), new(x * 0.038f, -0.175f, 0), 0.075f, 7, 0.073f);
        Limb(first + 1, _suit.Cloth).Blob(default, 0.057f, 0, 0);
        _mesh.Rod(default, new(x * 0.013f, -0.19f, 0), 0.061f, 7, 0.053f);
        _mesh.Paint(_suit.Trim).Rod(new(x * 0.012f, -0.175f, 0), new(x * 0.015f, -0.24f, 0), 0.066f, 7, 0.06f);
        Limb(first + 2, _suit.Trim).Box(new(0, -0.065f, 0.008f), new(0.085f, 0.13f, 0.115f), 0.03f);
        _mesh.Box(new(x * -0.035f, -0.045f, 0.05f), new(0.04f, 0.08f, 0.045f), 0.012f);
        Limb(first + 3, _suit.Cloth).Rod(new(0, 0.05f, 0), new(x * 0.01f, -0.31f, 0), 0.1f, 8, 0.08f);
        Limb(first + 4, _suit.Cloth).Blob(default, 0.074f, 0, 0);
        _mesh.Rod(default, new(0, -0.24f, 0), 0.08f, 8, 0.066f);
        _mesh.Paint(_suit.Trim).Box(new(0, 0.005f, 0.07f), new(0.1f, 0.11f, 0.05f), 0.015f);
        Limb(first + 5, _suit.Helmet).Rod(new(0, 0.08f, 0), new(0, -0.02f, 0), 0.078f, 8, 0.08f);
        _mesh.Box(new(0, -0.045f, 0.045f), new(0.15f, 0.115f, 0.3f), 0.035f);
        _mesh.Paint(_suit.Stripe).Box(new(0, -0.104f, 0.045f), new(0.16f, 0.032f, 0.315f), 0.012f);
    }
}
