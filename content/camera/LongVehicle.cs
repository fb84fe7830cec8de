namespace GameContent;

/// <summary>On a vehicle that needs more room in the picture than others: while it rolls down, and in the air.</summary>
internal sealed class LongVehicle : Component
{
    /// <summary>Place of the camera on its rig while the vehicle is on the slope.</summary>
    public Vector3 placeOnSlope = RunView.OnSlope.Place;

    public Vector3 placeInAir = CameraRig.InAir.Place;

    /// <summary>Of all views from beside it, as a share of those of a car.</summary>
    public float distance = 1;

    /// <summary>Of that, before a run.</summary>
    public float inMenu = 1;
}
