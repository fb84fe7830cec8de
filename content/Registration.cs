namespace GameContent;

/// <summary>Everything the content assembly brings, by name.</summary>
public static class Registration
{
    public static void Register(ContentRegistry c)
    {
        c.Text("Core/config", "Core/config.json");
        GameFonts.Register();
        c.Scene("Main", static _ => { });
        c.Scene("Gallery", Gallery.Build);
    }
}
