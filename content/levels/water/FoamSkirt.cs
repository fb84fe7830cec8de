namespace GameContent;

/// <summary>Foam around a floating vehicle or person. It hides the hard line where the water meets the hull.</summary>
internal sealed class FoamSkirt : Component
{
    /// <summary>
    /// Height of the foam above the still water, in metres. If it were lower, the water's coarse mesh would cover parts of it.
    /// </summary>
    private const float Height = 0.3f;

    private static readonly Vector3 VehicleSize = new(4.1f, 1, 8);
    private static readonly Vector3 PersonSize = new(2, 1, 2.4f);

    /// <summary>How fast the foam spreads, in fractions of its full size per second.</summary>
    private const float SpreadRate = 4;

    /// <summary>Size at which the foam starts, as a fraction of its full size.</summary>
    private const float StartSize = 0.7f;

    /// <summary>Size of the waves around the foam at the start, as fractions of the foam's size.</summary>
    private static readonly Vector3 FirstWaves = new(1.7f, 1, 1.1f);

    /// <summary>Size of the waves around the foam after <see cref="WaveTime"/>, as fractions of the foam's size.</summary>
    private static readonly Vector3 LastWaves = new(2.9f, 1, 1.8f);

    /// <summary>Time in which the waves around the foam grow, in seconds.</summary>
    private const float WaveTime = 2.2f;

    /// <summary>
    /// Final opacity of the waves around the foam. They stay partly visible, because a dark vehicle stands out better from light water.
    /// </summary>
    private const float LastOpacity = 0.4f;

    private MeshRenderer _foam = null!;
    private MeshRenderer _waves = null!;
    private float _time;
    private float _spread = StartSize;

    public static FoamSkirt Build(SceneBuilder s, SceneObject parent)
    {
        var foam = s.Put(
                "FoamSkirt",
                SeaThings.FoamSheet,
                ContentStore.Shared("foam skirt", static () => SeaThings.FoamPaint(FoamPictures.Skirt)),
                parent,
                new Vector3(0, Height, 0)
            )
            .WithoutShadow();
        foam.Get<MeshRenderer>()!.Enabled = false;
        s.Put("Waves", SeaThings.FoamSheet, ContentStore.Shared("waves around foam", WavePaint), foam)
            .WithoutShadow()
            .Get<MeshRenderer>()!
            .Enabled = false;
        return foam.Add<FoamSkirt>();
    }

    private static Material WavePaint()
    {
        var paint = SeaThings.FoamPaint(FoamPictures.Waves);
        // Draw the waves before the foam, so that the foam covers them.
        paint.Queue--;
        return paint;
    }

    protected override void OnCreated()
    {
        _foam = Get<MeshRenderer>()!;
        _waves = Transform.Child(0).Object.Get<MeshRenderer>()!;
    }

    protected override void LateStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { isOnWaterHit: true } vehicle)
            return;
        _foam.Enabled = _waves.Enabled = true;
        _time += Time.Delta;
        // The waves slow down as they spread.
        var part = Maths.Clamp01(_time / WaveTime);
        _waves.Transform.LocalScale = Vector3.Lerp(FirstWaves, LastWaves, MathF.Sqrt(part));
        _waves.SharedMaterial!.Color = Color.White.WithAlpha(Maths.Lerp(1, LastOpacity, part));
        _spread = Math.Min(_spread + SpreadRate * Time.Delta, 1);
        var isThrown = vehicle.ragdollController != null;
        Transform.Position = RearWheelDrive.WorldPos with { Y = Transform.Position.Y };
        Transform.LocalScale = (isThrown ? PersonSize : VehicleSize) * _spread;
        var ahead = vehicle.Transform.Forward with { Y = 0 };
        if (!isThrown && ahead.LengthSquared() > 0.1f)
            Transform.Rotation = Maths.LookRotation(ahead);
    }
}
