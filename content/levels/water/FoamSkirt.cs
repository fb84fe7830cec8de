namespace GameContent;

/// <summary>Foam around what swims: without it a hard line would show where the hull goes under.</summary>
internal sealed class FoamSkirt : Component
{
    /// <summary>Metres above the still water: that has fewer corners than foam, and would hide it.</summary>
    private const float Height = 0.3f;

    private static readonly Vector3 OfVehicle = new(4.1f, 1, 8);
    private static readonly Vector3 OfPerson = new(2, 1, 2.4f);

    /// <summary>Metres a second in which it spreads.</summary>
    private const float Pace = 4;

    /// <summary>Of its width, with which it begins.</summary>
    private const float First = 0.7f;

    // Of the waves that go out from it, as a share of the foam's: at the beginning and at the end, and seconds between the two.
    private static readonly Vector3 FirstWaves = new(1.7f, 1, 1.1f);
    private static readonly Vector3 LastWaves = new(2.9f, 1, 1.8f);
    private const float WaveTime = 2.2f;

    /// <summary>How much of them is left. In a deep sea a dark vehicle stands out from the light water.</summary>
    private const float Calm = 0.4f;

    private MeshRenderer _foam = null!;
    private MeshRenderer _waves = null!;
    private float _time;
    private float _spread = First;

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
        // Below the foam.
        paint.Queue--;
        return paint;
    }

    protected override void OnCreated() => (_foam, _waves) = (Get<MeshRenderer>()!, Transform.Child(0).Object.Get<MeshRenderer>()!);

    protected override void LateStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { isOnWaterHit: true } vehicle)
            return;
        _foam.Enabled = _waves.Enabled = true;
        _time += Time.Delta;
        // They slow down.
        var part = Maths.Clamp01(_time / WaveTime);
        _waves.Transform.LocalScale = Vector3.Lerp(FirstWaves, LastWaves, MathF.Sqrt(part));
        _waves.SharedMaterial!.Color = Color.White.WithAlpha(Maths.Lerp(1, Calm, part));
        _spread = Math.Min(_spread + Pace * Time.Delta, 1);
        var isThrown = vehicle.ragdollController != null;
        Transform.Position = RearWheelDrive.WorldPos with { Y = Transform.Position.Y };
        Transform.LocalScale = (isThrown ? OfPerson : OfVehicle) * _spread;
        var ahead = vehicle.Transform.Forward with { Y = 0 };
        if (!isThrown && ahead.LengthSquared() > 0.1f)
            Transform.Rotation = Maths.LookRotation(ahead);
    }
}
