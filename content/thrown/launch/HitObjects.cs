namespace GameContent;

/// <summary>
/// The objects with which a character can be hit, such as a boot or a hammer. Only the one that the player has chosen before the
/// run is shown.
/// </summary>
internal static class HitObjects
{
    public static void Put(SceneBuilder s, SceneObject holder, Material paint, ReadOnlySpan<Mesh> things)
    {
        var hits = s.Object("HIT OBJECTS", holder);
        // Show the object that was chosen last. Players choose only before the first try of a level.
        var chosen = Math.Min(PreGameplayBoard.LastButtonIndex, things.Length - 1);
        for (var i = 0; i < things.Length; i++)
            s.Put(things[i].Name, things[i], paint, hits).SetActive(i == chosen);
    }
}
