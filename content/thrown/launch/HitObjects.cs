namespace GameContent;

/// <summary>The meshes of what a character can be hit with. Only the one chosen by the buttons before a run is shown.</summary>
internal static class HitObjects
{
    public static void Put(SceneBuilder s, SceneObject holder, Material paint, ReadOnlySpan<Mesh> things)
    {
        var hits = s.Object("HIT OBJECTS", holder);
        // Show the object that was chosen for the first try. Later tries of a level have no buttons.
        var chosen = Math.Min(PreGameplayBoard.LastButtonIndex, things.Length - 1);
        for (var i = 0; i < things.Length; i++)
            s.Put(things[i].Name, things[i], paint, hits).SetActive(i == chosen);
    }
}
