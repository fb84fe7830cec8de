namespace GameContent;

/// <summary>Ground between the ramp and the target. A vehicle that lands there isn't wrecked, and may drive on and jump again.</summary>
internal static class LandingGround
{
    /// <summary>Extra height and width of the zone in which vehicles aren't wrecked, in metres.</summary>
    private const float ZoneMargin = 9;

    /// <param name="solid">The mesh for collisions.</param>
    /// <returns>The zone in which vehicles aren't wrecked.</returns>
    public static SceneObject Put(SceneBuilder s, SceneObject ground, Mesh solid, float from, float to, float width, float top)
    {
        ground.Add<MeshCollider>().Mesh = solid;
        var zone = s.Object("Soft", ground, new Vector3(0, (top + ZoneMargin) / 2, (from + to) / 2));
        zone.AddZone(new Vector3(width + ZoneMargin, top + ZoneMargin, to - from));
        zone.Add<UndestroyTrigger>();
        return zone;
    }
}
