namespace GameContent;

/// <summary>The vehicles that belong to one place.</summary>
internal static class OwnVehicles
{
    public static OwnVehicle Snowcat => new(
        new() { name = "Snowcat", displayNameKey = "vehicle_snowcat", weight = 1500, itsWideVehicle = true },
        SnowcatArt.Shape,
        new() { Travel = 0.3f, StartTorque = 3400, WheelMass = 30, Fragility = 1.3f, Lean = 26, Drift = 12.5f, Engine = (ClipType.engineLoopMedium, 0.4f, 2.2f) });

    /// <summary>For places without air: what makes no noise there.</summary>
    public static OwnVehicle Rover => new(
        new() { name = "Rover", displayNameKey = "vehicle_buggy", weight = 700 },
        BuggyArt.Shape with { Name = "rover", Paint = Palette.White, Accent = Color.Hex("F2A93B"), Hub = Color.Hex("8A4BE0") },
        new() { Travel = 0.55f, Frequency = 8, Damping = 0.45f, CenterOfMass = new(0.6f, 0), StartTorque = 2100, Fragility = 2.4f, LossChance = 0.15f, Engine = (ClipType.engineElectricLoop, 0.45f, 2.2f) });

    public static OwnVehicle Buggy => new(
        new() { name = "Buggy", displayNameKey = "vehicle_buggy", weight = 800 },
        BuggyArt.Shape,
        new() { Travel = 0.55f, Frequency = 8, Damping = 0.45f, CenterOfMass = new(0.6f, 0), StartTorque = 2100, Fragility = 2.4f, LossChance = 0.15f, Lean = 36, Drift = 14.5f, AirGrip = 6.5f, Engine = (ClipType.bikeEngineLoop, 0.45f, 2.2f) });
}
