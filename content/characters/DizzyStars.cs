namespace GameContent;

/// <summary>Circle above the head of whoever has fallen short, or reels.</summary>
internal sealed class DizzyStars : Component
{
    private const int Count = 5;

    // Metres. Who lies is seen from above: they leave his face free.
    private const float Above = 0.26f, AboveLying = 0.5f;

    /// <summary>From the neck to the middle of the head, which may lie.</summary>
    private const float Middle = 0.15f;

    private const float Radius = 0.46f;
    private const float Bob = 0.05f;

    /// <summary>Degrees a second.</summary>
    private const float Pace = 210;

    /// <summary>Seconds before he sees them, and those in which they come.</summary>
    private const float Delay = 0.25f;
    private const float Coming = 0.3f;

    private Func<Transform?> _head = null!;
    private float _age;

    /// <param name="head">None as long as he is well.</param>
    public static void AddTo(SceneBuilder s, SceneObject owner, Func<Transform?> head)
    {
        var ring = s.Object("Dizzy", owner);
        for (var i = 0; i < Count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Count);
            s.Put("Star", Star, Gold, ring, new Vector3(sin, 0, cos) * Radius, new Vector3(0, i * 360f / Count, 0)).WithoutShadow();
        }
        ring.Transform.LocalScale = Vector3.Zero;
        ring.Add<DizzyStars>()._head = head;
    }

    protected override void LateStep()
    {
        if (_head() is not { } head)
        {
            _age = 0;
            Transform.LocalScale = Vector3.Zero;
            return;
        }
        _age += Time.RealDelta;
        var come = Maths.Clamp01((_age - Delay) / Coming);
        // They spring in, a little too large at first.
        Transform.LocalScale = new Vector3(come * (1 + 0.5f * MathF.Sin(come * MathF.PI)));
        Transform.Position =
            head.ToWorld(new Vector3(0, Middle, 0))
            + new Vector3(0, Maths.Lerp(AboveLying, Above, Maths.Clamp01(head.Up.Y)) + Bob * MathF.Sin(_age * 5), 0);
        Transform.Rotation = Maths.FromEuler(8, _age * Pace, 0);
    }

    /// <summary>Bright in the shade, too.</summary>
    private static Material Gold =>
        ContentStore.Shared("paint dizzy star", static () => Surface.Lamp("dizzy star", Color.Hex("FFD034"), 0.75f));

    private static Mesh Star => ContentStore.Shared("mesh dizzy star", static () =>
    {
        var outline = new Vector2[10];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / outline.Length);
            outline[i] = new Vector2(sin, cos) * (i % 2 == 0 ? 0.15f : 0.07f);
        }
        return new MeshBuilder(319) { Variation = 0 }.Paint(Palette.Gold).Plate(outline, 0.05f, 0.015f).Build("dizzy star");
    });
}
