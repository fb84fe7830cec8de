/*
 * Places boosts on a road and applies them to the vehicle that enters one. The Put methods create
 * an object, with or without a mesh, and Equip adds the trigger zone, the coins and this component
 * to it. They then set gain, lift or both on the component they get back, because both start at 0.
 * TriggerBegan later reads the two values and changes the vehicle's velocity. The mesh properties
 * supply only the looks: the zone decides who is caught.
 */
namespace GameContent;

/// <summary>Lies on one side of a road: whoever rolls over it goes on faster, or hops over what comes next.</summary>
internal sealed class RoadThrow : Component
{
    private const float Wide = 4;
    private const float Long = 9;

    // Who only comes near it with a wheel has not steered for it.
    private const float Reach = 2.4f;
    private const float High = 5;

    private const int Worth = 25;

    /// <summary>Of the others.</summary>
    private const float LastWidth = 3.6f;

    private const float LastGain = 20;
    private const float LastLift = 5;

    // Metres a second, ahead and upward.
    public float gain, lift;

    /// <summary>Flat arrows.</summary>
    public static void PutStrip(SceneBuilder s, SceneObject parent, Vector3 at, float slope, float gain) =>
        Put(s, parent, Arrows, at, slope).gain = gain;

    /// <summary>The same on a colourful road: another arrow floats above and points down at them.</summary>
    public static void PutSignedStrip(SceneBuilder s, SceneObject parent, Vector3 at, float slope, float gain)
    {
        var strip = Put(s, parent, BrightArrows, at, slope);
        strip.gain = gain;
        // The strip is the sign's parent, so the sign tilts with the strip's slope. The arrow's
        // tip is 1.9 m below the sign's origin, so it hangs 4.6 - 1.9 = 2.7 m above the strip
        // before it sways.
        PutSign(s, strip.Object, new Vector3(0, 4.6f, 0));
    }

    /// <summary>An arrow that floats above something, and points down at it.</summary>
    public static SceneObject PutSign(SceneBuilder s, SceneObject parent, Vector3 at)
    {
        var sign = s.Put("Sign", Sign, Paints.Shining, parent, at).WithoutShadow();
        var drift = sign.Add<Swaying>();
        drift.reach = new Vector3(0, 0.7f, 0);
        drift.period = 0.9f;
        // Nobody looks through it at what he drives.
        var view = sign.Add<ClearView>();
        view.near = 14;
        view.untilPassed = true;
        return sign;
    }

    /// <summary>A small ramp.</summary>
    public static void PutRamp(SceneBuilder s, SceneObject parent, Vector3 at, float slope, float lift) =>
        Put(s, parent, Ramp, at, slope, Wide).lift = lift;

    /// <summary>Nothing lies there: something above it tells.</summary>
    public static void PutGate(SceneBuilder s, SceneObject parent, Vector3 at, float gain) =>
        Equip(s.Object("RoadThrow", parent, at), Wide).gain = gain;

    /// <summary>From side to side: whoever has come so far flies into the target.</summary>
    public static void PutLast(SceneBuilder s, SceneObject parent, Vector3 at)
    {
        var last = Put(s, parent, Arrows, at, 0);
        // Stretches only the width: the mesh becomes 4 * 3.6 = 14.4 m wide, while its length and
        // the spacing of the arrows along the road stay the same.
        last.Transform.LocalScale = new Vector3(LastWidth, 1, 1);
        last.gain = LastGain;
        last.lift = LastLift;
    }

    private static RoadThrow Put(SceneBuilder s, SceneObject parent, Mesh look, Vector3 at, float slope, float reach = Reach) =>
        Equip(s.Put("RoadThrow", look, Paints.Shining, parent, at, new Vector3(slope, 0, 0)).WithoutShadow(), reach);

    private static RoadThrow Equip(SceneObject place, float reach)
    {
        // Raised by half its height, the zone stands on the place and also catches vehicles that
        // pass above it, up to 5 m. With the default reach it covers 1.2 m to each side of the
        // middle, although a strip looks 2 m wide there.
        place.AddZone(new Vector3(0, High / 2, 0), new Vector3(reach, High, Long));
        // Both ends of the range are equal, so the coins don't vary.
        place.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Worth, Worth);
        return place.Add<RoadThrow>();
    }

    private static Mesh Arrows => ContentStore.Shared("mesh speed strip", static () =>
    {
        var mesh = new MeshBuilder(1611) { Variation = 0 };
        mesh.Paint(Color.Hex("1FA595")).Box(new(0, 0.02f, 0), new(Wide, 0.08f, Long), 0.03f);
        return Mark(mesh, static _ => 0.08f, Palette.White).Build("speed strip");
    });

    private static Mesh BrightArrows => ContentStore.Shared("mesh bright speed strip", static () =>
    {
        var mesh = new MeshBuilder(1613) { Variation = 0 };
        // The extra 0.6 m leaves a border of 0.3 m around the usual size. The arrows and the
        // trigger zone don't grow with it.
        mesh.Paint(Color.Hex("FF5A1E")).Box(new(0, 0.02f, 0), new(Wide + 0.6f, 0.08f, Long + 0.6f), 0.03f);
        return Mark(mesh, static _ => 0.08f, Palette.White).Build("bright speed strip");
    });

    private static Mesh Sign => ContentStore.Shared("mesh speed strip sign", static () =>
    {
        var mesh = new MeshBuilder(1614) { Variation = 0 };
        // The smaller layer lies 0.1 m nearer to vehicles that come along +Z, so the white one
        // behind it shows as an outline.
        foreach (
            var (color, size, before) in (ReadOnlySpan<(Color, float, float)>)
                [(Palette.White, 1, 0), (Color.Hex("FF5A1E"), 0.76f, -0.1f)]
        )
        {
            mesh.Paint(color)
                .Face(
                    new(0, 0, 9),
                    new(-1.9f * size, 0.1f * size, before),
                    new(1.9f * size, 0.1f * size, before),
                    new(0, -1.9f * size, before)
                );
            mesh.Face(
                new(0, 0, 9),
                new(-0.75f * size, 0.1f * size, before),
                new(-0.75f * size, 1.8f * size, before),
                new(0.75f * size, 1.8f * size, before),
                new(0.75f * size, 0.1f * size, before)
            );
        }
        return mesh.Build("speed strip sign");
    });

    private static Mesh Ramp => ContentStore.Shared("mesh road ramp", static () =>
    {
        const float top = 1.3f;
        var mesh = new MeshBuilder(1612) { Variation = 0.03f };
        var left = -Wide / 2;
        var right = Wide / 2;
        var near = -Long / 2;
        var far = Long / 2;
        mesh.Paint(Palette.Dark).Quad(new(left, 0, near), new(left, top, far), new(right, top, far), new(right, 0, near));
        mesh.Paint(Palette.Wood).Quad(new(right, 0, far), new(right, top, far), new(left, top, far), new(left, 0, far));
        mesh.Triangle(new(left, 0, near), new(left, 0, far), new(left, top, far))
            .Triangle(new(right, 0, near), new(right, top, far), new(right, 0, far));
        // Follows the ramp's slope, 0.05 m above it, so that the arrows aren't buried: 0.05 m at z
        // = -4.5, 0.7 m at z = 0 and 1.35 m at z = 4.5.
        return Mark(mesh, static z => (z / Long + 0.5f) * top + 0.05f, Palette.ConeOrange).Build("road ramp");
    });

    /// <summary>Three arrows that tell the way.</summary>
    private static MeshBuilder Mark(MeshBuilder mesh, Func<float, float> height, Color last)
    {
        for (var i = 0; i < 3; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                // Tips lie at z = -1.3, 1.5 and 4.3, and the rearmost corners at -4, -1.2 and 1.6.
                // All fit between -4.5 and 4.5, so a change to Long, the spacing or the number of
                // arrows must keep them on the mesh.
                var tip = i * 2.8f - 1.3f;
                var foot = i * 2.8f - 3;
                mesh.Paint(i == 2 ? last : Palette.Yellow)
                    .Face(new(0, -9, 0), At(0, tip - 1), At(0, tip), At(side * Wide * 0.42f, foot), At(side * Wide * 0.42f, foot - 1));
            }
        return mesh;

        Vector3 At(float x, float z) => new(x, height(z), z);
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || other.Above<RearWheelDrive>() is not { } vehicle)
            return;
        // Works once: a second collider of the same vehicle, or a later vehicle, would otherwise
        // add the boost again.
        Enabled = false;
        var speed = vehicle.Rigid.Velocity;
        // A lift first cancels any fall, so that it isn't swallowed: with a lift of 5, a vertical
        // speed of -3 becomes 5, and 2 becomes 7. Without lift, the vertical speed stays as it is.
        // The gain acts along the world's Z axis, wherever the vehicle points.
        vehicle.Rigid.Velocity = new Vector3(speed.X, lift > 0 ? Math.Max(speed.Y, 0) + lift : speed.Y, speed.Z + gain);
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
        // Ramps have no gain, so they end here with only the sound.
        if (gain <= 0)
            return;
        PipeFire.Feed(vehicle);
        Search.First<SpeedGain>()?.Show(gain);
    }
}
