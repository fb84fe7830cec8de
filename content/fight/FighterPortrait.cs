/*
 * Draws fighters' faces as sprites by letting FighterArt.AddHead fill the builder that Portrait.Of
 * hands over.
 */
namespace GameContent;

internal static class FighterPortrait
{
    public static Sprite Of(FighterLook look) =>
        Portrait.Of("fighter " + look.Name, new Vector3(6, 152, 0), mesh => FighterArt.AddHead(mesh, look));

    /// <summary>Two fighters face to face.</summary>
    public static Sprite Poster => Portrait.Of("fight", new Vector3(-4, 0, 0), static mesh =>
    {
        foreach (var (look, side) in (ReadOnlySpan<(FighterLook, int)>)[(FighterLook.Hero, -1), (FighterLook.Bruiser, 1)])
        {
            // AddHead leaves the builder moved, so Pop must follow before the next head. The
            // angles are 118 and 242 degrees, which turns the faces towards each other.
            mesh.Push().Move(side * 0.23f, 0, 0).Turn(0, 180 + side * 62, 0);
            FighterArt.AddHead(mesh, look);
            mesh.Pop();
        }
    }, LevelPictures.Large);
}
