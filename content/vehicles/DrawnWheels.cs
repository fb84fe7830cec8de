namespace GameContent;

/// <summary>Draws steered wheels. Physics is not affected.</summary>
internal static class DrawnWheels
{
    /// <summary>Largest steering angle, in degrees.</summary>
    private const float MaxSteeringAngle = 36;

    /// <summary>Draws the front wheels steered to the right for this frame, and keeps all wheels inside their arches.</summary>
    public static void ShowSteered(this RearWheelDrive vehicle, float degrees)
    {
        var steered = Maths.FromEuler(0, Maths.Clamp(degrees, -MaxSteeringAngle, MaxSteeringAngle), 0);
        foreach (var wheel in vehicle.wheels)
            // The wheel's second child object is its visible model.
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
