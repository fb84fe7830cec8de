namespace GameContent;

/// <summary>The meshes of what a character can be hit with. Only the one chosen by the buttons before a run is shown.</summary>
internal static class HitObjects
{
    public static void Put(SceneBuilder s, SceneObject holder, Material paint, ReadOnlySpan<Mesh> things)
    {
        var hits = s.Object("HIT OBJECTS", holder);
        // Later tries of a level have no buttons and keep what was chosen for the first one.
        var chosen = Math.Min(PreGameplayBoard.LastButtonIndex, things.Length - 1);
        for (var i = 0; i < things.Length; i++)
            s.Put(things[i].Name, things[i], paint, hits).SetActive(i == chosen);
    }
}
