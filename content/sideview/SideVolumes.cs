namespace GameContent;

internal static class SideVolumes
{
    /// <summary>A box in the plane that notices the car.</summary>
    public static T Add<T>(SceneBuilder s, Vector2 at, Vector2 size, SceneObject? parent = null) where T : Component
    {
        var volume = s.Object(typeof(T).Name, parent, new Vector3(at, 0));
        var box = volume.Add<BoxCollider2D>();
        box.Size = size;
        box.IsTrigger = true;
        return volume.Add<T>();
    }
}
