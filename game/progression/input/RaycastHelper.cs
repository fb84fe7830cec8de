namespace Game;

/// <summary>Finds the object of the level at a point of the screen or along a ray.</summary>
public static class RaycastHelper
{
    // Shared by all calls: if no ray can be cast, the last result is returned.
    private static RayHit _hit;

    /// <summary>Whether the pointer is over the interface.</summary>
    public static bool IsPointerOverSceneObject =>
        EventSystem.Current is not null && (EventSystem.IsPointerOverElement || EventSystem.IsElementSelected);

    /// <summary>Casts a ray through the pointer, or through another point of the screen if one is given.</summary>
    public static RayHit RayCast(Camera? camera, int layerMask, float maxDistance, Vector2? screenPoint = null)
    {
        if (camera == null)
            return _hit;
        var ray = camera.ScreenRay(screenPoint ?? PlayerInput.PointerPosition);
        return RayCast(ray.Origin, ray.Direction, layerMask, maxDistance);
    }

    public static RayHit RayCast(Vector3 origin, Vector3 direction, int layerMask, float maxDistance)
    {
        Casts.Ray(origin, direction, out _hit, maxDistance, layerMask);
        return _hit;
    }
}
