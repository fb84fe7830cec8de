namespace GameContent;

/// <summary>Stars that circle above the head of a character who is dazed or has lost.</summary>
internal sealed class DizzyStars : Component
{
    private const int Count = 5;

    /// <summary>Height of the stars above the head, in metres.</summary>
    private const float Height = 0.26f;

    /// <summary>
    /// Height of the stars above the head of a lying character, in metres. He is seen from above, so the stars must stay clear of his
    /// face.
    /// </summary>
    private const float HeightWhenLying = 0.5f;

    /// <summary>From the neck to the middle of the head, in metres.</summary>
    private const float NeckToHead = 0.15f;

    private const float Radius = 0.46f;
    private const float BobHeight = 0.05f;

    /// <summary>Speed at which the stars circle around the head, in degrees per second.</summary>
    private const float TurnSpeed = 210;

    /// <summary>Delay until the stars appear, in seconds.</summary>
    private const float Delay = 0.25f;

    private const float GrowTime = 0.3f;

    private Func<Transform?> _head = null!;
    private float _age;

    /// <param name="head">Returns the head as long as the character is dazed, and null otherwise.</param>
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
        var come = Maths.Clamp01((_age - Delay) / GrowTime);
        // The stars grow a little too large at first.
        Transform.LocalScale = new Vector3(come * (1 + 0.5f * MathF.Sin(come * MathF.PI)));
        Transform.Position =
            head.ToWorld(new Vector3(0, NeckToHead, 0))
            + new Vector3(0, Maths.Lerp(HeightWhenLying, Height, Maths.Clamp01(head.Up.Y)) + BobHeight * MathF.Sin(_age * 5), 0);
        Transform.Rotation = Maths.FromEuler(8, _age * TurnSpeed, 0);
    }

    /// <summary>The material of the stars. It glows, so that the stars are bright in shadow, too.</summary>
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
