namespace GameContent;

/// <summary>Invisible zones of the side-view editions. They detect when the car enters.</summary>
internal static class SideVolumes
{
    /// <summary>Adds an invisible box that detects when the car enters it.</summary>
    public static T Add<T>(SceneBuilder s, Vector2 at, Vector2 size, SceneObject? parent = null) where T : Component
    {
        var volume = s.Object(typeof(T).Name, parent, new Vector3(at, 0));
        var box = volume.Add<BoxCollider2D>();
        box.Size = size;
        box.IsTrigger = true;
        return volume.Add<T>();
    }
}
