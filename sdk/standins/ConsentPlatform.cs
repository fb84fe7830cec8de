using Palvane;
using Palvane.Privacy;
using Utils.Localizations;
using static Palvane.CrossPromo.StandIns.Words;

namespace Zentrik.HyperCasual.StandIns;

/// <summary>
/// Replaces the consent platform with pages of its own and stores the player's decisions. No data leaves this device, so it does not ask
/// automatically: all services count as accepted until the player decides otherwise.
/// </summary>
internal sealed class ConsentPlatform(IReadOnlyList<(string[] TemplateIds, string Key, string Title)> services) : StandIn("consent")
{
    private const string Accepted = "1";
    private const string Refused = "0";

    private static readonly Color Ink = Color.Hex("#20242C");
    private static readonly Color Quiet = Color.Hex("#E4E7EC");
    private static readonly Color Strong = Color.Hex("#2E7D4F");

    protected override object? Answer(string method, object?[] arguments)
    {
        switch (method, arguments)
        {
            case ("showFirstLayerIfNeeded", [INativeListener listener, bool pauses, int, bool force]):
                if (force)
                    ShowFirstLayer(listener, pauses);
                else
                    Later(() => Report(listener, false));
                return null;
            case ("showSecondLayer", [INativeListener listener, bool pauses]):
                ShowSecondLayer(listener, pauses);
                return null;
            default:
                return base.Answer(method, arguments);
        }
    }

    // Returns the key under which a decision is stored. One decision can apply to several companies and is stored under the identifier of
    // the first.
    private static string GetKey(string[] templateIds) => "consent_" + templateIds[0];

    private static bool IsAccepted(string[] templateIds) => Preferences.Get(GetKey(templateIds), Accepted) == Accepted;

    private void Decide(bool accepted)
    {
        foreach (var (templateIds, _, _) in services)
            Preferences.Set(GetKey(templateIds), accepted ? Accepted : Refused);
    }

    private void Report(INativeListener listener, bool collected)
    {
        var result = new UsercentricsConsentResult { shouldCollectConsent = collected };
        foreach (var (templateIds, _, _) in services)
            foreach (var templateId in templateIds)
                result.consents.Add(new UsercentricsConsent { templateId = templateId, status = IsAccepted(templateIds) });
        listener.Receive("ResponseReceived", Json.SerializeToString(result));
    }

    private Page CreatePage(string name, string title, string text, bool pauses) => new Page(name) { LeavesGame = pauses }
        .Text(new Rect(90, 1480, 900, 160), title, 76, Ink)
        .Text(new Rect(110, 1220, 860, 240), text, 42, Ink);

    private void ShowFirstLayer(INativeListener listener, bool pauses)
    {
        var page = CreatePage(
            "consent",
            Say("your_privacy", "Your privacy"),
            Say("privacy_question", "May this game note how it is played and where it fails, to become better?"),
            pauses
        );
        AddButton(page, "Accept", "accept", 620, Strong, Color.White, () => Decide(true), listener);
        AddButton(page, "Refuse", "refuse", 430, Quiet, Ink, () => Decide(false), listener);
        page.Open();
    }

    private void ShowSecondLayer(INativeListener listener, bool pauses)
    {
        var page = CreatePage(
            "consent settings",
            Say("privacy_settings", "Privacy settings"),
            Say("privacy_hint", "Tap a service to allow or refuse it."),
            pauses
        );
        var y = 1060f;
        foreach (var (templateIds, key, title) in services)
        {
            var accepted = IsAccepted(templateIds);
            var name = LocalizeString.GetLocalize(key, title);
            page.Button(
                title,
                new Rect(110, y, 860, 130),
                new BoxStyle { Fill = accepted ? Strong : Quiet, Radius = 40 },
                accepted ? Say("service_allowed", "{0}: allowed", name) : Say("service_refused", "{0}: refused", name),
                46,
                accepted ? Color.White : Ink,
                () =>
                {
                    Preferences.Set(GetKey(templateIds), accepted ? Refused : Accepted);
                    page.Close();
                    ShowSecondLayer(listener, pauses);
                },
                keepsOpen: true
            );
            y -= 160;
        }
        AddButton(page, "Done", "done", 220, Strong, Color.White, null, listener);
        page.Open();
    }

    private void AddButton(Page page, string name, string key, float y, Color fill, Color text, Action? decide, INativeListener listener) =>
        page.Button(name, new Rect(190, y, 700, 150), new BoxStyle { Fill = fill, Radius = BoxStyle.Round }, Say(key, name), 56, text, () =>
        {
            decide?.Invoke();
            Report(listener, true);
        });
}
