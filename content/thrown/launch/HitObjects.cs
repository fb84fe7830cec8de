namespace GameContent;

/// <summary>What the buttons before a run choose from; one of them is seen.</summary>
internal static class HitObjects
{
    public static void Put(SceneBuilder s, SceneObject holder, Material paint, ReadOnlySpan<Mesh> things)
    {
        var hits = s.Object("HIT OBJECTS", holder);
        // Later tries of a level have no buttons, but what was chosen at the first one.
        var chosen = Math.Min(PreGameplayBoard.LastButtonIndex, things.Length - 1);
        for (var i = 0; i < things.Length; i++)
            s.Put(things[i].Name, things[i], paint, hits).SetActive(i == chosen);
    }
}
