namespace GameContent;

/// <summary>Measures of a car in metres; the origin lies on the ground below the middle, z leads to the nose.</summary>
internal sealed record CarShape
{
    public required string Name { get; init; }
    public float Length { get; init; } = 4.2f;
    public float Width { get; init; } = 2f;

    /// <summary>Lower edge of the body.</summary>
    public float Sill { get; init; } = 0.42f;

    /// <summary>Where the windows begin.</summary>
    public float Belt { get; init; } = 1.08f;

    public float Nose { get; init; } = 0.86f;
    public float Tail { get; init; } = 1.02f;
    public float Roof { get; init; } = 1.62f;
    public float WheelRadius { get; init; } = 0.46f;
    public float WheelWidth { get; init; } = 0.38f;
    public float FrontAxle { get; init; } = 1.3f;
    public float RearAxle { get; init; } = -1.3f;

    /// <summary>Foot of the windscreen, front and rear of the roof, foot of the rear window.</summary>
    public float Screen { get; init; } = 0.75f;
    public float RoofFront { get; init; } = 0.1f;
    public float RoofRear { get; init; } = -0.95f;
    public float RearScreen { get; init; } = -1.55f;

    public Color Paint { get; init; } = Palette.CarRed;
    public Color Accent { get; init; } = Palette.White;
    public Color Hub { get; init; } = Palette.Yellow;
    public bool Stripe { get; init; } = true;
    public bool Spoiler { get; init; } = true;
    public bool Scoop { get; init; } = true;

    /// <summary>Without a roof; the roof's measures are those of the windscreen.</summary>
    public bool Open { get; init; }

    /// <summary>Metres by which an eye beside it stands higher: who sits deep in it is to be seen.</summary>
    public float LookInto { get; init; }

    /// <summary>By what hangs before its nose one knows it: that stays on in every crash.</summary>
    public bool HasFigurehead { get; init; }

    /// <summary>A motorbike: one wheel behind the other, and whoever rides it sits in the middle.</summary>
    public bool HasSaddle { get; init; }

    public RiderLook Rider { get; init; } = RiderLook.Driver;

    public Func<CarShape, CarArt> MakeArt { get; init; } = static shape => new CarArt(shape);

    public CarArt Art => MakeArt(this);

    /// <summary>Where the driver's hips are in what has no seat in a car's place.</summary>
    public Vector3? SeatAt { get; init; }

    /// <summary>Where the hips of the driver are.</summary>
    public Vector3 Seat =>
        SeatAt ?? (HasSaddle ? new(0, Belt + 0.05f, RoofRear) : new(-0.2f * Width, Belt - (Open ? 0.13f : 0.4f), RoofRear + 0.19f));

    /// <summary>Of the tailpipes.</summary>
    public float[] Pipes => HasSaddle ? [0.21f] : [-0.42f, 0.42f];

    /// <summary>How many wheels stand side by side.</summary>
    public bool[] Sides => HasSaddle ? [true] : [true, false];

    /// <summary>Where a wheel's centre stands at rest.</summary>
    public Vector3 Wheel(bool left, bool front) =>
        new(HasSaddle ? 0 : (left ? -1 : 1) * (Width / 2 - WheelWidth * 0.32f), WheelRadius, front ? FrontAxle : RearAxle);
}
