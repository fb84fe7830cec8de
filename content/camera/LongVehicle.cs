namespace GameContent;

/// <summary>Marks a vehicle that differs in size from a usual car, and sets where the camera is while it follows this vehicle.</summary>
internal sealed class LongVehicle : Component
{
    /// <summary>Place of the camera on its rig while the vehicle rolls down the slope.</summary>
    public Vector3 placeOnSlope = RunView.OnSlope.Place;

    public Vector3 placeInAir = CameraRig.InAir.Place;

    /// <summary>Distance of the camera in all closeups, relative to the distance used for cars (1 = the same).</summary>
    public float distance = 1;

    /// <summary>Additional factor for the camera's distance in the menu.</summary>
    public float inMenu = 1;
}
