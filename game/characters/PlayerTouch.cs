namespace Game;

/// <summary>Tells whether an object that touches something belongs to the player.</summary>
public static class PlayerTouch
{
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

    public static bool IsCharacter(this Collider other) =>
        other.Above<RagdollController>() is not null || other.Above<RagdollSoundController>() is not null;
}
