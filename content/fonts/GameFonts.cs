using Palvane;
using Palvane.Localization;

namespace GameContent;

/// <summary>
/// The fonts of the game. All screens use the same font. The other fonts provide letters of other languages that it lacks.
/// </summary>
public static class GameFonts
{
    private static readonly string[] FallbackNames = ["NotoSansThai", "NotoSansDevanagari", "NotoSansSC", "NotoSansJP", "NotoSansKR"];

    // Chinese and Japanese write some characters differently, so the font of the active language is searched first.
    private static readonly Dictionary<string, string> FontOfLanguage = new()
    {
        ["Japanese"] = "NotoSansJP",
        ["Korean"] = "NotoSansKR",
    };

    /// <summary>The font of all screens.</summary>
    public static Font Screen => Open("Rubik");

    public static void Register() => PutFirst(null);

    public static void AddTo(StartHooks hooks) => hooks.AfterFirstScene.Add(static () =>
    {
        Core.InitializationSucceeded += FollowLanguage;
        if (Core.IsInitialized)
            FollowLanguage();
    });

    private static void FollowLanguage()
    {
        Core.InitializationSucceeded -= FollowLanguage;
        if (Core.Localization is not { } service)
            return;
        service.LanguageChanged += PutFirst;
        PutFirst(service.ActiveLanguage);
    }

    private static void PutFirst(ILanguage? language)
    {
        var own = language is null ? null : FontOfLanguage.GetValueOrDefault(language.Name);
        var order = new List<Font>();
        if (own is not null)
            order.Add(Open(own));
        foreach (var name in FallbackNames)
            if (name != own)
                order.Add(Open(name));
        // Add the game's own font, too, because screens of outside services use another font, which lacks Arabic and Hebrew letters.
        order.Add(Screen);
        Font.Fallback = order;
    }

    private static Font Open(string name) =>
        ContentStore.Shared($"Fonts/{name}", () => Font.FromResource(name, typeof(GameFonts).Assembly, $"{name}-ExtraBold.ttf"));
}
