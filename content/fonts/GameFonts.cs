using Palvane;
using Palvane.Localization;

namespace GameContent;

/// <summary>The faces of the game. Screens are set in one; others help out where a language needs letters that it lacks.</summary>
public static class GameFonts
{
    private static readonly string[] Helpers = ["NotoSansThai", "NotoSansDevanagari", "NotoSansSC", "NotoSansJP", "NotoSansKR"];

    // Chinese and Japanese write some characters differently: the active language's face is asked first.
    private static readonly Dictionary<string, string> OwnHelper = new()
    {
        ["Japanese"] = "NotoSansJP",
        ["Korean"] = "NotoSansKR",
    };

    /// <summary>The face of all screens.</summary>
    public static Font Screen => Open("Rubik");

    public static void Register() => Prefer(null);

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
        service.LanguageChanged += Prefer;
        Prefer(service.ActiveLanguage);
    }

    private static void Prefer(ILanguage? language)
    {
        var own = language is null ? null : OwnHelper.GetValueOrDefault(language.Name);
        var order = new List<Font>();
        if (own is not null)
            order.Add(Open(own));
        foreach (var helper in Helpers)
            if (helper != own)
                order.Add(Open(helper));
        // Pages of outside services are set in a face without Arabic and Hebrew.
        order.Add(Screen);
        Font.Fallback = order;
    }

    private static Font Open(string name) =>
        ContentStore.Shared($"Fonts/{name}", () => Font.FromResource(name, typeof(GameFonts).Assembly, $"{name}-ExtraBold.ttf"));
}
