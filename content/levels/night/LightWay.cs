namespace GameContent;

/// <summary>
/// Arches of light over the way, one behind the other from who flies to the target, and all around it: they lead the eye there. They
/// are only seen, and are wherever he is steered: nobody misses one. They stand on the ground, and what counts hangs in the air.
/// </summary>
internal sealed class LightWay : Component
{
    /// <summary>As many are seen at once.</summary>
    private const int Count = 3;

    // Metres, the last two before the target.
    private const float First = 42;
    private const float Pitch = 36;
    private const float End = 60;

    /// <summary>Metres from the eye in which a new one comes out of the circle around the target.</summary>
    private const float Coming = 25;

    /// <summary>Metres from the eye in which one that has been flown through opens: it would lie across what is told below.</summary>
    private const float Opening = 16;

    /// <summary>Times its size, at the eye.</summary>
    private const float Widest = 4;

    /// <summary>Metres: it goes around a vehicle that is before the eye.</summary>
    private const float Radius = 5.4f;

    /// <summary>Times the size of the target in the picture, which even the farthest one frames.</summary>
    private const float Frame = 1.35f;

    /// <summary>One calm one: what is to be flown through shines in others.</summary>
    private static readonly Color Violet = Color.Hex("7A2CFF");

    public Light[] arches = [];

    /// <summary>Around the target. While arches lead there, they would be some too many.</summary>
    public SceneObject circles = null!;

    public static void Build(SceneBuilder s, SceneObject circles)
    {
        var way = s.Object("LightWay").Add<LightWay>();
        way.circles = circles;
        way.arches = new Light[Count];
        for (var i = 0; i < Count; i++)
        {
            var arch = s.Put("Arch", NightThings.Arch, NightThings.Neon(Violet), way.Object).WithoutShadow();
            arch.Transform.LocalScale = default;
            var light = way.arches[i] = arch.Add<Light>();
            light.Kind = LightKind.Point;
            light.Range = 9;
            light.Color = Violet;
            light.Intensity = 0;
        }
    }

    protected override void LateStep()
    {
        var flies = NewCarCounterManager.Instance?.CarScript is { afterJump: true, afterFirstHit: false };
        if (
            !flies
            || Camera.Main is not { Transform: { Forward.Z: > 0 } eye }
            || TargetOutline.InWorld is not { } disc
            || disc.Middle.Z - eye.Position.Z < End
        )
        {
            Array.ForEach(arches, static arch => Show(arch, 0));
            circles.SetActive(true);
            return;
        }
        var from = eye.Position;
        var off = disc.Middle.Z - from.Z;
        var next = Math.Max((int)MathF.Ceiling((from.Z - First) / Pitch), 0);
        circles.SetActive(First + next * Pitch > disc.Middle.Z - End);
        for (var i = next; i < next + Count; i++)
        {
            var z = First + i * Pitch;
            var way = z - from.Z;
            var arch = arches[i % Count];
            arch.Transform.Position = Vector3.Lerp(from, disc.Middle, way / off);
            var come = Maths.Clamp01((Count * Pitch - way) / Coming);
            var open = Maths.Lerp(Widest, 1, way / Opening);
            Show(arch, z < disc.Middle.Z - End ? (Radius * come + Frame * disc.Radius * way / off) * open : 0);
        }
    }

    private static void Show(Light arch, float radius)
    {
        arch.Transform.LocalScale = new Vector3(radius);
        arch.Radius = radius;
        arch.Intensity = radius > 0 ? 4 : 0;
    }
}
