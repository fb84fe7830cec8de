namespace GameContent;

/// <summary>Areas of a side view that notice the car.</summary>
internal static class SideVolumes
{
    /// <summary>Adds a box in the plane of play that notices the car.</summary>
    public static T Add<T>(SceneBuilder s, Vector2 at, Vector2 size, SceneObject? parent = null) where T : Component
    {
        var volume = s.Object(typeof(T).Name, parent, new Vector3(at, 0));
        var box = volume.Add<BoxCollider2D>();
        box.Size = size;
        box.IsTrigger = true;
        return volume.Add<T>();
    }
}
