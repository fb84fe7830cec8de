namespace GameContent;

/// <summary>Measurements of a car in metres. The origin is on the ground below the middle, and z points to the nose.</summary>
internal sealed record CarShape
{
    public required string Name { get; init; }
    public float Length { get; init; } = 4.2f;
    public float Width { get; init; } = 2f;

    /// <summary>Height of the lower edge of the body.</summary>
    public float Sill { get; init; } = 0.42f;

    /// <summary>Height at which the windows begin.</summary>
    public float Belt { get; init; } = 1.08f;

    public float Nose { get; init; } = 0.86f;
    public float Tail { get; init; } = 1.02f;
    public float Roof { get; init; } = 1.62f;
    public float WheelRadius { get; init; } = 0.46f;
    public float WheelWidth { get; init; } = 0.38f;
    public float FrontAxle { get; init; } = 1.3f;
    public float RearAxle { get; init; } = -1.3f;

    /// <summary>
    /// Position of the windscreen's lower edge along the car. The next three values are the front and the rear of the roof, and the lower
    /// edge of the rear window.
    /// </summary>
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

    /// <summary>Whether the car has no roof. The measurements of the roof then describe the windscreen.</summary>
    public bool Open { get; init; }

    /// <summary> Extra height of a camera beside the car, in metres, so that the camera sees a driver who sits deep inside. </summary>
    public float ExtraCameraHeight { get; init; }

    /// <summary>
    /// Whether the front bumper is a figurehead by which players recognise the car. The figurehead stays on in every crash.
    /// </summary>
    public bool HasFigurehead { get; init; }

    /// <summary>
    /// Whether the vehicle is a motorbike, with one wheel behind the other and the rider in the middle.
    /// </summary>
    public bool HasSaddle { get; init; }

    public RiderLook Rider { get; init; } = RiderLook.Driver;

    public Func<CarShape, CarArt> MakeArt { get; init; } = static shape => new CarArt(shape);

    public CarArt Art => MakeArt(this);

    /// <summary>Position of the driver's hips. Null uses the usual position in a car.</summary>
    public Vector3? SeatAt { get; init; }

    /// <summary>Position of the driver's hips.</summary>
    public Vector3 Seat =>
        SeatAt ?? (HasSaddle ? new(0, Belt + 0.05f, RoofRear) : new(-0.2f * Width, Belt - (Open ? 0.13f : 0.4f), RoofRear + 0.19f));

    /// <summary>Sideways positions of the tailpipes, in metres to the right.</summary>
    public float[] Pipes => HasSaddle ? [0.21f] : [-0.42f, 0.42f];

    /// <summary>The sides that have wheels: true for left, false for right.</summary>
    public bool[] Sides => HasSaddle ? [true] : [true, false];

    /// <summary>Centre of a wheel at rest.</summary>
    public Vector3 Wheel(bool left, bool front) =>
        new(HasSaddle ? 0 : (left ? -1 : 1) * (Width / 2 - WheelWidth * 0.32f), WheelRadius, front ? FrontAxle : RearAxle);
}
