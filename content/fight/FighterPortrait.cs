namespace GameContent;

internal static class FighterPortrait
{
    public static Sprite Of(FighterLook look) =>
        Portrait.Of("fighter " + look.Name, new Vector3(6, 152, 0), mesh => FighterArt.AddHead(mesh, look));
}
