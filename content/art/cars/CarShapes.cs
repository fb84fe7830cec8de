/*
 * Holds the ready-made cars as shared, read-only sets of measurements. An entry states what
 * differs from the defaults in CarShape, so a change to a default there also changes the cars that
 * leave that value out: Baron, for example, gets its spoiler and scoop that way. CarShape works
 * out the seat and the wheel positions from these numbers, and MakeArt selects the class that
 * draws the car. Brute and Tub name their own art class, while the others use plain CarArt.
 */
namespace GameContent;

/// <summary>
/// In each entry the heights rise from Sill through Belt to Roof, and the positions along the car
/// fall from Screen through RoofFront and RoofRear to RearScreen, because z points to the nose.
/// Moving RoofRear or Belt also moves the driver unless SeatAt is set. For Breeze, which is open,
/// the hips are at x = -0.2 * 1.95 = -0.39, y = 0.98 - 0.13 = 0.85 and z = -0.6 + 0.19 = -0.41.
/// </summary>
internal static class CarShapes
{
    /// <summary>
    /// Uses the defaults of CarShape for everything but the name, so editing those defaults
    /// reshapes this car directly.
    /// </summary>
    public static readonly CarShape Rally = new() { Name = "rally" };

    /// <summary>A short, high and cheerful car.</summary>
    public static readonly CarShape Pixie = new()
    {
        Name = "pixie",
        Length = 3.1f,
        Width = 1.75f,
        Sill = 0.4f,
        Belt = 1.12f,
        Nose = 0.94f,
        Tail = 1.12f,
        Roof = 1.78f,
        WheelRadius = 0.38f,
        WheelWidth = 0.3f,
        FrontAxle = 0.98f,
        RearAxle = -0.98f,
        Screen = 0.72f,
        RoofFront = 0.22f,
        RoofRear = -0.95f,
        RearScreen = -1.36f,
        Paint = Color.Hex("28C3D9"),
        Accent = Palette.White,
        Hub = Palette.Pink,
        Spoiler = false,
        Scoop = false,
    };

    /// <summary>A wide and low car.</summary>
    public static readonly CarShape Baron = new()
    {
        Name = "baron",
        Length = 4.7f,
        Width = 2.35f,
        Sill = 0.38f,
        Belt = 1.0f,
        Nose = 0.84f,
        Tail = 0.98f,
        Roof = 1.44f,
        WheelRadius = 0.47f,
        WheelWidth = 0.48f,
        FrontAxle = 1.45f,
        RearAxle = -1.42f,
        Screen = 0.45f,
        RoofFront = -0.2f,
        RoofRear = -1.05f,
        RearScreen = -1.8f,
        Paint = Color.Hex("F5A300"),
        Accent = Palette.Dark,
        Hub = Palette.White,
    };

    /// <summary>A convertible, which shows its driver.</summary>
    public static readonly CarShape Breeze = new()
    {
        Name = "breeze",
        Length = 3.9f,
        Width = 1.95f,
        Sill = 0.38f,
        Belt = 0.98f,
        Nose = 0.8f,
        Tail = 0.96f,
        Roof = 1.34f,
        WheelRadius = 0.44f,
        WheelWidth = 0.36f,
        FrontAxle = 1.22f,
        RearAxle = -1.2f,
        Screen = 0.55f,
        RoofFront = 0.28f,
        RoofRear = -0.6f,
        RearScreen = -0.98f,
        Paint = Color.Hex("2B5BE3"),
        Accent = Palette.White,
        Hub = Palette.RailRed,
        Scoop = false,
        Open = true,
    };

    /// <summary>A heavy pickup on wheels as high as its bonnet.</summary>
    public static readonly CarShape Brute = new()
    {
        Name = "brute",
        Length = 4.9f,
        Width = 2.5f,
        Sill = 1.02f,
        Belt = 1.84f,
        Nose = 1.7f,
        Tail = 1.8f,
        Roof = 2.62f,
        WheelRadius = 0.8f,
        WheelWidth = 0.68f,
        FrontAxle = 1.5f,
        RearAxle = -1.5f,
        Screen = 0.95f,
        RoofFront = 0.4f,
        RoofRear = -0.5f,
        RearScreen = -0.72f,
        Paint = Color.Hex("35A94A"),
        Accent = Palette.Yellow,
        Hub = Palette.RailRed,
        Spoiler = true,
        MakeArt = static shape => new PickupArt(shape),
    };

    /// <summary>A bathtub on wheels.</summary>
    public static readonly CarShape Tub = new()
    {
        Name = "tub",
        Length = 3.2f,
        Width = 1.9f,
        Sill = 0.42f,
        Belt = 1.12f,
        Nose = 1.08f,
        Tail = 1.24f,
        Roof = 1.5f,
        WheelRadius = 0.36f,
        WheelWidth = 0.3f,
        FrontAxle = 0.95f,
        RearAxle = -0.95f,
        Screen = 0.8f,
        RoofFront = 0.4f,
        RoofRear = -0.72f,
        RearScreen = -1.2f,
        Paint = Color.Hex("EC2E82"),
        Accent = Palette.White,
        Hub = Palette.Yellow,
        Open = true,
        ExtraCameraHeight = 1.6f,
        HasFigurehead = true,
        SeatAt = new(0, 1.24f, -0.45f),
        Rider = RiderLook.Bather,
        MakeArt = static shape => new TubArt(shape),
    };
}
