namespace GameContent;

/// <summary>Marks a vehicle that the camera must look into from above.</summary>
internal sealed class DeepVehicle : Component
{
    /// <summary>Extra height of a camera beside the vehicle, in metres.</summary>
    public float rise;

    /// <summary>A figure that jumps into the vehicle lands at this height, in metres above the vehicle's origin.</summary>
    public float inside;

    /// <summary>Height of the driver's head, in metres from the vehicle's origin. Rings and labels must not hide the driver.</summary>
    public float head;
}
