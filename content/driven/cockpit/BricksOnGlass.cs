namespace GameContent;

/// <summary>From a wall that the vehicle breaks through, a few bricks strike the windscreen and slide off it.</summary>
internal sealed class BricksOnGlass : Component
{
    // Seconds: on their way, and until they are gone.
    private const float Coming = 0.13f;
    private const float Gone = 0.75f;

    /// <summary>Seconds from one brick to the next.</summary>
    private const float Apart = 0.05f;

    /// <summary>Units a second, each second.</summary>
    private const float Fall = 3600;

    /// <summary>Of a brick far ahead.</summary>
    private const float Small = 0.15f;

    /// <summary>From the middle of the screen: the way ahead stays free.</summary>
    private static readonly Vector3[] Places = [new(-410, 230, 0), new(430, 60, 0), new(-300, 560, 0), new(390, 480, 0), new(-440, -170, 0)];

    public Image[] bricks = [];

    private float _time = float.MaxValue;

    public static void Build(SceneObject glass)
    {
        var group = Ui.Group(glass, "Bricks", Place.Middle(0, 0, 0, 0)).Add<BricksOnGlass>();
        group.bricks = Array.ConvertAll(Places, place => Sheet.Picture(group.Object, "Brick", Place.Middle(place.X, place.Y, 180, 180), Brick));
        foreach (var brick in group.bricks)
            brick.Enabled = false;
    }

    private static Sprite Brick => Portrait.Of("flying brick", new Vector3(-42, 34, 12), static mesh =>
    {
        mesh.Paint(Color.Hex("E5673B")).Box(default, new(1.9f, 0.7f, 1), 0.07f);
        for (var i = -1; i <= 1; i++)
            mesh.Paint(Color.Hex("7A2E1E")).Cylinder(new(i * 0.52f, 0.34f, 0), 0.17f, 0.03f, 10);
    });

    public void Hit()
    {
        // Bricks of one wall fall one after the other.
        if (_time > Gone)
            _time = 0;
    }

    protected override void FrameStep()
    {
        if (_time > Gone + Places.Length * Apart)
            return;
        _time += Time.Delta;
        for (var i = 0; i < bricks.Length; i++)
        {
            var time = _time - i * Apart;
            var brick = bricks[i];
            brick.Enabled = time is > 0 and < Gone;
            var (near, sliding) = (Maths.Clamp01(time / Coming), Math.Max(time - 2 * Coming, 0));
            brick.Transform.LocalPosition = Places[i] * near - new Vector3(0, Fall / 2 * sliding * sliding, 0);
            brick.Transform.LocalScale = new Vector3(Maths.Lerp(Small, 1, near * near));
            brick.Transform.LocalEuler = new Vector3(0, 0, i * 71 + (i % 2 * 2 - 1) * 160 * (near + sliding));
        }
    }
}
