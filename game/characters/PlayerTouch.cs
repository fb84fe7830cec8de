namespace Game;

/// <summary>Tells whether an object that touches something belongs to the player.</summary>
public static class PlayerTouch
{
    /// <summary>The vehicle counts as abandoned this many seconds after its rider was thrown off.</summary>
    private const double AbandonDelay = 0.1;

    /// <summary>
    /// Whether the collider belongs to the character, or to a vehicle without a character. In editions with
    /// <see cref="VehicleEditions.RiderIsCargo"/>, only the vehicle's colliders count.
    /// </summary>
    public static bool IsPlayer(this Collider other)
    {
        var vehicle = other.Above<RearWheelDrive>();
        return VehicleEditions.RiderIsCargo.HasCurrent
            ? vehicle is not null
            : vehicle is not null && vehicle.ragdollController == null || other.IsCharacter();
    }

    /// <summary>Whether the collider belongs to the character, or to the vehicle while the character is still in it.</summary>
    public static bool IsCharacterOrSeat(this Collider other) =>
        other.Above<RearWheelDrive>() is { } vehicle && !vehicle.HasLostRider() || other.IsCharacter();

    /// <summary>Whether the character has left this vehicle or was thrown off it.</summary>
    public static bool HasLostRider(this RearWheelDrive vehicle) => vehicle.ragdollController.OrNone() is { ragdollEnabled: true };

    /// <summary>
    /// Whether the character was thrown off this vehicle more than a moment ago. Targets ignore such a vehicle. The moment is needed
    /// because the hit on the target itself can throw the character off.
    /// </summary>
    public static bool IsAbandoned(this RearWheelDrive vehicle) =>
        vehicle.HasLostRider() && Time.Now > vehicle.ragdollController!.LeftAt + AbandonDelay;

    public static bool IsCharacter(this Collider other) =>
        other.Above<RagdollController>() is not null || other.Above<RagdollSoundController>() is not null;
}
