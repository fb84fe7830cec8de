namespace GameContent;

/// <summary>
/// Glowing arches over the course that lead the player's eye to the target. They stand on the ground and move sideways with the vehicle,
/// so that it always passes through them. They are only decoration and pay no coins.
/// </summary>
internal sealed class GuidingArches : Component
{
    /// <summary>Number of arches that are visible at the same time.</summary>
    private const int ArchCount = 3;

    /// <summary>Z coordinate of the first arch.</summary>
    private const float FirstArch = 42;

    /// <summary>Distance between two arches, in metres.</summary>
    private const float ArchSpacing = 36;

    /// <summary>Smallest distance from an arch to the target, in metres.</summary>
    private const float EndDistance = 60;

    /// <summary>
    /// A new arch grows out of the circle of light around the target. It has its full size after the vehicle has flown this far, in metres.
    /// </summary>
    private const float GrowDistance = 25;

    /// <summary>
    /// Distance to the camera within which an arch widens, in metres. Otherwise it would cross the displays at the bottom of the
    /// screen.
    /// </summary>
    private const float WidenDistance = 16;

    /// <summary>How much wider an arch is when it reaches the camera, as a factor.</summary>
    private const float MaxWidening = 4;

    /// <summary>Radius of an arch in metres. The vehicle in front of the camera fits through.</summary>
    private const float ArchRadius = 5.4f;

    /// <summary>Size of the farthest arch on the screen, relative to the size of the target, which is visible inside the arch.</summary>
    private const float TargetFrameSize = 1.35f;

    /// <summary>
    /// The arches all have the same subdued colour. Rings that the vehicle can fly through glow in other colours.
    /// </summary>
    private static readonly Color Violet = Color.Hex("7A2CFF");

    public Light[] arches = [];

    /// <summary>Circles of light around the target. They are hidden while arches of light lead to the target.</summary>
    public SceneObject circles = null!;

    public static void Build(SceneBuilder s, SceneObject circles)
    {
        var arches = s.Object("LightWay").Add<GuidingArches>();
        arches.circles = circles;
        arches.arches = new Light[ArchCount];
        for (var i = 0; i < ArchCount; i++)
        {
            var arch = s.Put("Arch", NightThings.Arch, NightThings.Neon(Violet), arches.Object).WithoutShadow();
            arch.Transform.LocalScale = default;
            var light = arches.arches[i] = arch.Add<Light>();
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
            || Camera.Main is not { Transform: { Forward.Z: > 0 } camera }
            || TargetOutline.InWorld is not { } disc
            || disc.Middle.Z - camera.Position.Z < EndDistance
        )
        {
            Array.ForEach(arches, static arch => Show(arch, 0));
            // After a miss, the vehicle lies below the target, and the circles would hide it.
            var hasMissed = !GameManager.win && SceneTarget.Ins.OrNone() is { } target && target.MissedBy != default;
            circles.SetActive(!hasMissed);
            return;
        }
        var from = camera.Position;
        var off = disc.Middle.Z - from.Z;
        var next = Math.Max((int)MathF.Ceiling((from.Z - FirstArch) / ArchSpacing), 0);
        circles.SetActive(FirstArch + next * ArchSpacing > disc.Middle.Z - EndDistance);
        for (var i = next; i < next + ArchCount; i++)
        {
            var z = FirstArch + i * ArchSpacing;
            var distance = z - from.Z;
            var arch = arches[i % ArchCount];
            arch.Transform.Position = Vector3.Lerp(from, disc.Middle, distance / off);
            var growth = Maths.Clamp01((ArchCount * ArchSpacing - distance) / GrowDistance);
            var widening = Maths.Lerp(MaxWidening, 1, distance / WidenDistance);
            var radius = (ArchRadius * growth + TargetFrameSize * disc.Radius * distance / off) * widening;
            Show(arch, z < disc.Middle.Z - EndDistance ? radius : 0);
        }
    }

    private static void Show(Light arch, float radius)
    {
        arch.Transform.LocalScale = new Vector3(radius);
        arch.Radius = radius;
        arch.Intensity = radius > 0 ? 4 : 0;
    }
}
