namespace GameContent;

internal static class SeenWheels
{
    /// <summary>Degrees by which the front wheels can be turned.</summary>
    private const float MostSteered = 36;

    /// <summary>
    /// In this picture the front wheels are turned to the right by so many degrees, as far as they can, and none hangs out of its
    /// arch.
    /// </summary>
    public static void ShowSteered(this RearWheelDrive vehicle, float degrees)
    {
        var steered = Maths.FromEuler(0, Maths.Clamp(degrees, -MostSteered, MostSteered), 0);
        foreach (var wheel in vehicle.wheels)
            // The second child is what is seen of a wheel.
            if (wheel.OrNone() is { Transform: { ChildCount: > 1 } place } && place.Child(1) is var look)
                look.ShowAt(
                    look.LocalPosition with
                    {
                        Y = Math.Max(look.LocalPosition.Y, -wheel.SuspensionDistance / 2),
                    },
                    place.LocalPosition.Z > 0 ? steered * look.LocalRotation : look.LocalRotation
                );
    }
}
