/*
 * Runs the cross promotion service against a PromotionServer on this machine and checks which
 * promotion is handed out, in which order, and which requests and events follow from the player's
 * actions. Start builds a run whose configuration names the server's address, and Await steps it
 * until downloads or reports have arrived. Recorder takes the calls meant for a Java class, and
 * its Listener sends back what the page would report. The served lists contain the server's
 * address, so they are filled in after the server is created but before Start, through a variable
 * that the answer function captures.
 */
using Framework.Tests;
using Game.Tests.Sdk;
using Palvane;
using Palvane.AdvertisingId;
using Palvane.CrossPromo;
using Palvane.CrossPromo.StandIns;
using Palvane.CrossPromo.WaterfallSource;
using Palvane.Metadata;
using Palvane.Privacy;
using Palvane.Utility;

namespace Game.Tests.CrossPromo;

public class PromotionTests
{
    /// <summary>
    /// The path at which the service asks for its promotions. It must stay a constant, because the
    /// switch in the first test uses it as a pattern.
    /// </summary>
    private const string Queue = "/api/runtime/queue";

    /// <summary>
    /// Follows two promotions from download to click. The list also holds one whose video is
    /// missing and a null entry, and both must be passed over without stopping the rest.
    /// </summary>
    [Fact]
    public void Rewarded_promotions_follow_the_server_s_order_and_report_the_player_s_actions()
    {
        var asked = 0;
        var queue = "";
        // The first request for the list fails with 500, so the service has to ask again by
        // itself. That is why two requests are expected below.
        using var server = new PromotionServer(path => path switch
        {
            Queue when asked++ == 0 => (500, "busy"),
            Queue => (200, queue),
            "/broken.mp4" => (404, ""),
            "/click/two" => (302, "https://play.google.com/store/apps/details?id=two"),
            _ => (200, "file"),
        });
        queue =
            $$"""{"productId":"com.me","queues":[{"adUnit":"rewarded","queue":[{{Item("broken")}},{{Item("one")}},null,{{Item("two")}}]}]}""";
        var page = Recorder.Register("com.zentrik.crosspromotion.WebViewRewarded");
        using var run = Start(server);
        var service = Core.GetService<CrossPromoService>()!;
        // Right after the start nothing has been downloaded, so the answer is null and not a
        // promotion that can't be shown yet.
        Assert.Null(service.GetAd(AdUnit.Rewarded));

        Rewarded? first = null;
        run.Await(() => (first = service.GetAd<Rewarded>()) is not null);
        Assert.Equal((2, "one"), (server.Count(Queue), first!.AdInfo.promotedAppId));
        List<string> events = [];
        first.Shown += () => events.Add("shown");
        first.Hidden += () => events.Add("hidden " + first.GrantReward);
        first.Show();
        Assert.StartsWith($"ShowRewarded({first.Identifier}, ", page.Calls[0]);
        // The page must get the path of the downloaded file, not the address on the server.
        Assert.Contains("""
            "$asset_path_0$":"file:///
            """, page.Calls[0]);

        // The different case and the trailing space are deliberate: the page's answers must be
        // understood as true in each spelling.
        Report("shown", "True ");
        // The impression address already has a query, so the asset's assetId and originalName have
        // to be appended with "&" and not with a second "?".
        run.Await(() => server.Count("/seen/one?x=1&af_ad_id=a1&af_ad=v.mp4") == 1);
        Report("OnAdHidden", "TRUE");
        run.Step(3);
        // GrantReward is read inside the Hidden handler, so the reward must be decided before the
        // event is raised.
        Assert.Equal(["shown", "hidden True"], events);

        Rewarded? second = null;
        run.Await(() => (second = service.GetAd<Rewarded>())?.AdInfo.promotedAppId == "two");
        Assert.Null(service.GetAd(AdUnit.Banner));
        List<string> lines = [];
        EventLines.Output = lines.Add;
        // The click address answers with a redirect. The logged address must be its target, the
        // store page, and not the address on the server.
        second!.Click();
        run.Await(() => lines.Count > 0);
        Assert.EndsWith("address.opened address=https://play.google.com/store/apps/details?id=two", lines[0]);

        void Report(string happened, string data) => page.Listener!.Receive("OnAdEventReceived", first.Identifier, happened, data);

        // Builds one list entry with a page, a video and report addresses. The spaces between
        // closing braces are needed, because in a string that starts with $$ two closing braces in
        // a row end an interpolation.
        string Item(string app) =>
            $$"""
                {"productName":"{{app}}","productId":"{{app}}","assets":[
                {"url":"{{server.Address}}/{{app}}.html","adUnitFormat":"HTMLRewardedFormat"},
                {"url":"{{server.Address}}/{{app}}.mp4","adUnitFormat":"videoRewardedFormat","assetId":"a1","originalName":"v.mp4"}],
                "clickTargets":{"googlePlay":{"bundleId":"{{app}}"} },
                "analytics":{"onClick":[{"uri":"{{server.Address}}/click/{{app}}?redirect=true"}],"onImpression":[{"uri":"{{server.Address}}/seen/{{app}}?x=1"}]} }
                """;
    }

    /// <summary>
    /// Without a decision no request may go out at all. After a refusal the request is sent, but
    /// with the replacement identifier in place of "device".
    /// </summary>
    [Theory]
    [InlineData(ConsentStatus.Unknown, null)]
    [InlineData(ConsentStatus.Denied, "00000000-0000-0000-0000-000000000000")]
    [InlineData(ConsentStatus.Granted, "device")]
    public void Server_receives_the_identifier_only_with_consent(ConsentStatus status, string? sent)
    {
        using var server = new PromotionServer(static _ => (204, ""));
        // Must be set before Start, because the run creates the consent service itself and may
        // read the status during its first frames.
        Decisions.Status = status;
        using var run = Start(server, typeof(Decisions), typeof(Identifiers));
        // For an unknown status this wait is meant to run out: nothing may arrive within 0.2
        // seconds, and the test then goes on to check for zero requests.
        run.Await(() => server.Count(Queue) > 0, sent is null ? 0.2 : 10);
        Assert.Equal(sent is null ? 0 : 1, server.Count(Queue));
        if (sent is not null)
            Assert.Contains($"\"idfa\":\"{sent}\"", server.Requests[0]);
    }

    /// <summary>
    /// Tests the queue by itself with promotions made by hand. The server answers 204, so the
    /// service adds none of its own.
    /// </summary>
    [Fact]
    public void Promotion_that_downloads_late_is_served_as_soon_as_it_is_complete()
    {
        using var server = new PromotionServer(static _ => (204, ""));
        using var run = Start(server);
        var queue = new AdQueue("default", Core.GetService<CrossPromoService>()!);
        AdData[] apps =
        [
            .. "ABC".Select(static name => new AdData
            {
                name = name.ToString(),
                remoteContentAssetUrl = "x",
                localContentAssetUrl = "x",
            }),
        ];
        // An empty local address marks the content as not downloaded, so A can't be served yet.
        apps[0].localContentAssetUrl = "";
        Array.ForEach(apps, queue.Add);

        // Asking doesn't move the queue, so B comes twice. When A is complete it is served once
        // ahead of B, and then the queue returns to its place at B. Two calls of Advance lead on
        // to C and round to A.
        Assert.Equal("B", Next());
        Assert.Equal("B", Next());
        apps[0].localContentAssetUrl = "x";
        Assert.Equal("A", Next());
        Assert.Equal("B", Next());
        queue.Advance();
        Assert.Equal("C", Next());
        queue.Advance();
        Assert.Equal("A", Next());
        // A failed showing makes the queue pass from A to B without a call of Advance.
        new Rewarded(apps[0], default).OnAdExecuted(success: false);
        Assert.Equal("B", Next());
        // None of the three has host content, so asking for both kinds gives null, although their
        // asset content is complete.
        Assert.Null(queue.GetNextReadyQueueElement(requireHostContent: true, requireAssetContent: true));

        string? Next() => queue.GetNextReadyQueueElement(requireHostContent: false, requireAssetContent: true)?.name;
    }

    /// <summary>
    /// The page reports a, b and a, and later a again, yet the server may hear of a just once.
    /// Product b has no report addresses and must not disturb the others.
    /// </summary>
    [Fact]
    public void Page_of_all_games_counts_each_product_once()
    {
        var games = "";
        using var server = new PromotionServer(path => path == "/api/runtime/MoreGamesQueue" ? (200, games) : (204, ""));
        games = $$"""
            {"htmlUrl":"{{server.Address}}/games.html",
            "clickTargets":{"a":{"googlePlay":{"bundleId":"a"} },"b":{"appStore":{"url":"b"} } },
            "analytics":{"a":{"onClick":[],"onImpression":[{"uri":"{{server.Address}}/seen/a"}]} } }
            """;
        var page = Recorder.Register("com.zentrik.crosspromotion.WebViewMoreGames");
        var store = Recorder.Register(AndroidStore.JavaClassName);
        using var run = Start(server);
        var service = Core.GetService<CrossPromoService>()!;
        run.Await(() => service.IsAdAvailable<MoreGames>());
        var ad = service.GetAd<MoreGames>()!;
        // The same ad is handed out until it has been hidden. After the hidden report at the end,
        // a new one must come.
        Assert.Same(ad, service.GetAd(AdUnit.MoreGames));
        ad.Show();
        Report("shown", "true");
        Report("impression", """{"type":"x","platformIds":["a","b","a"]}""");
        Report("impression", """{"type":"x","platformIds":["a"]}""");
        // Broken JSON from the page must be ignored, and the valid click after it must still open
        // the store.
        Report("click", "{");
        Report("click", """{"type":"x","platformId":"a"}""");
        run.Await(() => store.Calls.Count > 0 && server.Count("/seen/a") > 0);
        // Ten more frames give a wrongly repeated report or store call time to show up before the
        // counts are checked.
        run.Step(10);
        // Product a has no click address, so the store page is built from its bundle identifier.
        Assert.Equal(["Open(com.android.vending, https://play.google.com/store/apps/details?id=a)"], store.Calls);
        Assert.Equal(1, server.Count("/seen/a"));
        Report("hidden", "");
        Assert.NotSame(ad, service.GetAd(AdUnit.MoreGames));

        void Report(string happened, string data) => page.Listener!.Receive("OnAdEventReceived", ad.Uid, happened, data);
    }

    [Fact]
    public void Page_of_all_games_is_a_list_without_a_browser()
    {
        var games = "";
        using var server = new PromotionServer(path => path == "/api/runtime/MoreGamesQueue" ? (200, games) : (204, ""));
        games = $$"""
            {"htmlUrl":"{{server.Address}}/games.html","clickTargets":{"com.one":{"googlePlay":{"bundleId":"com.one"} },"com.two":{"googlePlay":{"bundleId":"com.two"} } },
            "analytics":{"com.two":{"onClick":[],"onImpression":[{"uri":"{{server.Address}}/seen/two"}]} } }
            """;
        // Has to come before Start, so that the list is in place when the service shows the page.
        CrossPromoPages.Register();
        using var run = Start(server);
        var service = Core.GetService<CrossPromoService>()!;
        run.Await(() => service.IsAdAvailable<MoreGames>());
        var ad = service.GetAd<MoreGames>()!;
        List<string> events = [];
        ad.Shown += () => events.Add("shown");
        ad.Hidden += () => events.Add("hidden");
        // Keeps the last seven characters of an opened address, which is exactly the length of
        // "com.one". Other lines add nothing.
        EventLines.Output = line => events.AddRange(line.Contains("address.opened", StringComparison.Ordinal) ? [line[^7..]] : []);
        ad.Show();
        // Reports are configured for com.two alone, so this one request shows that the list has
        // counted its entries as seen.
        run.Await(() => server.Count("/seen/two") == 1);
        run.Press("com.one");
        run.Await(() => events.Count > 1);
        // Back leaves the store page and returns to the list. Close then ends the list, so
        // "hidden" must come last and once.
        run.Press("Back");
        run.Press("Close");
        Assert.Equal(["shown", "com.one", "hidden"], events);
    }

    [Fact]
    public void Embedded_promotion_ignores_a_second_tap_until_the_store_has_opened()
    {
        var videos = "";
        // Holds back the first tap's request to the store. A second tap must be ignored until that request is answered.
        var tapped = new ManualResetEventSlim();
        using var server = new PromotionServer(path =>
        {
            // The server answers one request after another, so holding this one also holds all
            // later ones. The game itself goes on, because the server runs on another thread.
            if (path == "/click")
                tapped.Wait();
            return path == Queue ? (200, videos) : (200, "video");
        });
        videos = $$"""{"productId":"com.me","queues":[{"adUnit":"embedded","queue":[{{Item("a")}},{{Item("b")}}]}]}""";
        var store = Recorder.Register(AndroidStore.JavaClassName);
        using var run = Start(server);
        var service = Core.GetService<CrossPromoService>()!;
        EmbeddedSquare? square = null;
        // The server counts a request before it answers, so a count for b.png doesn't mean that
        // the file has arrived. AwaitFile waits for that.
        run.Await(() => server.Count("/b.png") > 0 && (square = service.GetAd<EmbeddedSquare>()) is not null);
        AwaitFile(run, server.Address + "/b.png");
        var shown = 0;
        var hidden = 0;
        // On a busy machine a whole video may pass before a tap has reached the store.
        square!.AutoDisplayNextCreation = false;
        square.Shown += () => shown++;
        square.Show(new RenderTexture(4, 4), new SceneObject("Window"), _ => hidden++);
        square.Click();
        square.Click();
        // The event stays set from here on, so the click request of the later tap isn't held back.
        tapped.Set();
        run.Await(() => store.Calls.Count > 0);
        // Gives a second tap that was wrongly accepted a full second to reach the store before the
        // calls are counted.
        run.Step(60);
        Assert.Equal((1, 1), (shown, store.Calls.Count));
        // The store has opened, so a tap counts again, and this one leads on to promotion b.
        square.Click();
        // Reports may arrive in a different order than they were sent.
        run.Await(() => shown > 1 && server.Count("/seen/a") > 0 && server.Count("/seen/b") > 0);
        Assert.Equal((2, 0), (shown, hidden));
        // The callback passed to Show belongs to the whole display: it is silent when one
        // promotion follows another and runs once on Hide.
        square.Hide();
        Assert.Equal((1, 1), (hidden, server.Count("/seen/a")));

        string Item(string app) =>
            $$"""
                {"productName":"{{app}}","assets":[{"url":"{{server.Address}}/{{app}}.png","adUnitFormat":"hdEmbeddedFormat"}],
                "clickTargets":{"googlePlay":{"bundleId":"{{app}}"} },"analytics":{"onClick":[{"uri":"{{server.Address}}/click"}],"onImpression":[{"uri":"{{server.Address}}/seen/{{app}}"}]} }
                """;
    }

    /// <summary>
    /// With no other promotion to fall back on, the display must fail and then hide, in this order,
    /// and send no report.
    /// </summary>
    [Fact]
    public void Unreadable_video_does_not_count_as_an_impression()
    {
        var videos = "";
        // The file arrives with status 200 and fails only when it is read. It has to be an .mp4,
        // because the server answers each .png with a real picture.
        using var server = new PromotionServer(path => path == Queue ? (200, videos) : (200, "no picture"));
        videos = $$"""
            {"productId":"com.me","queues":[{"adUnit":"embedded","queue":[{"productName":"a","assets":[{"url":"{{server.Address}}/a.mp4","adUnitFormat":"hdEmbeddedFormat"}],
            "clickTargets":{"googlePlay":{"bundleId":"a"} },"analytics":{"onImpression":[{"uri":"{{server.Address}}/seen"}]} }]}]}
            """;
        using var run = Start(server);
        EmbeddedSquare? square = null;
        run.Await(() => (square = Core.GetService<CrossPromoService>()!.GetAd<EmbeddedSquare>()) is not null);
        List<string> events = [];
        square!.Shown += () => events.Add("shown");
        square.ShowFailed += () => events.Add("failed");
        square.Show(new RenderTexture(4, 4), new SceneObject("Window"), _ => events.Add("hidden"));
        run.Step(60);

        Assert.Equal(["failed", "hidden"], events);
        Assert.Equal(0, server.Count("/seen"));
    }

    /// <summary>
    /// Like the test before, but with a second, readable promotion that must take over.
    /// </summary>
    [Fact]
    public void Unreadable_video_is_replaced_by_the_next_one()
    {
        var videos = "";
        using var server = new PromotionServer(path => (200, path == Queue ? videos : path == "/a.mp4" ? "no picture" : "video"));
        videos = $$"""{"productId":"com.me","queues":[{"adUnit":"embedded","queue":[{{Item("a.mp4")}},{{Item("b.png")}}]}]}""";
        using var run = Start(server);
        EmbeddedSquare? square = null;
        run.Await(() => (square = Core.GetService<CrossPromoService>()!.GetAd<EmbeddedSquare>()) is not null);
        // Both files must be there before Show, so that the replacement is ready at the moment the
        // first one fails.
        AwaitFile(run, server.Address + "/a.mp4");
        AwaitFile(run, server.Address + "/b.png");
        List<string> events = [];
        square!.Shown += () => events.Add("shown");
        square.ShowFailed += () => events.Add("failed");
        square.Show(new RenderTexture(4, 4), new SceneObject("Window"), _ => events.Add("hidden"));
        run.Await(() => server.Count("/seen/b.png") == 1);
        // If the failure of a.mp4 were passed on to the caller, "failed" would come first.
        Assert.Equal("shown", events[0]);
        Assert.Equal(0, server.Count("/seen/a.mp4"));

        string Item(string file) =>
            $$"""
                {"productName":"{{file}}","assets":[{"url":"{{server.Address}}/{{file}}","adUnitFormat":"hdEmbeddedFormat"}],
                "clickTargets":{"googlePlay":{"bundleId":"{{file}}"} },"analytics":{"onImpression":[{"uri":"{{server.Address}}/seen/{{file}}"}]} }
                """;
    }

    [Fact]
    public void Icons_on_one_screen_promote_different_games()
    {
        var icons = "";
        using var server = new PromotionServer(path => path == Queue ? (200, icons) : (200, ""));
        icons = $$"""{"productId":"com.me","queues":[{"adUnit":"interactiveIcons","queue":[{{Item("a")}},{{Item("b")}}]}]}""";
        using var run = Start(server);
        var service = Core.GetService<CrossPromoService>()!;
        run.Await(() => service.IsAdAvailable(AdUnit.InteractiveIcon));
        var document = new SceneObject("Icons").Add<LayoutDocument>();
        var safe = new SafeArea(document);
        document.Root.Add(safe);
        // Three places for two icons: the places are filled in order, and the last one must stay
        // empty instead of repeating a game.
        DocumentElement[] places = [new("icon"), new("icon"), new("icon")];
        Array.ForEach(places, place => safe.Add(place));
        var overlay = document.Object.Add<InteractiveIconsUiOverlay>();
        // Waits for both files, because either may be complete first.
        AwaitFile(run, server.Address + "/a.png");
        AwaitFile(run, server.Address + "/b.png");
        overlay.ShowAll();
        run.Await(() => places.Count(static place => place.Background is not null) == 2);
        Assert.Equal([true, true, false], places.Select(static place => place.Background is not null));
        // Both icons are in use, so none is left to hand out. UnloadAll makes them available
        // again, as the next request shows.
        Assert.Null(service.GetAd(AdUnit.InteractiveIcon));
        overlay.UnloadAll();
        var single = service.GetAd<InteractiveIcon>();
        Assert.NotNull(single);
        // Gives the icon back, since the displays below need both.
        single.Destroy();

        // There are more displays than icons, so those with high priority get one, whichever starts first.
        var displays = new[] { 2, 1, 1 }.Select(static priority =>
        {
            // A smaller number ranks higher: with 2, 1 and 1 the first display stays empty.
            // ToArray matters, because without it each later count would run this again and create
            // new displays.
            var display = Ui.Canvas("Icon").Add<InteractiveIconsUiSingleDisplay>();
            display.priority = priority;
            return display;
        }).ToArray();
        run.Await(() => displays.Count(static display => display.IsVisible) == 2);
        Assert.Equal([false, true, true], displays.Select(static display => display.IsVisible));

        string Item(string app) =>
            $$"""
            {"productName":"{{app}}","assets":[{"url":"{{server.Address}}/{{app}}.png","adUnitFormat":"smallInteractiveIconsFormat"}],
            "clickTargets":{"googlePlay":{"bundleId":"{{app}}"} } }
            """;
    }

    /// <summary>Runs frames until all requests for a file have been answered.</summary>
    private static void AwaitFile(FrameworkRun run, string url)
    {
        // Requests are answered in order, so this last one is answered after all others.
        var last = new AdData();
        // The request gets an AdData of its own, whose local address stays empty until the file is
        // stored. Waiting on a promotion's own data would not cover other promotions that use the
        // same file.
        Core.GetService<CrossPromoService>()!.AssetsDownloadManager.QueueAssetDownload(url, isContent: true, last, priority: 1);
        run.Await(() => last.localContentAssetUrl.Length > 0);
    }

    /// <summary>
    /// Starts the framework with the promotion service pointed at the server. Types in more are
    /// added as services, which is how a test brings in consent and identifiers.
    /// </summary>
    private static FrameworkRun Start(PromotionServer server, params Type[] more)
    {
        // Two icons are loaded in advance, the number that the icon test needs at the same time.
        var config = $$"""
            {"CrossPromo":{"waterfallsSource":"{{typeof(CrossPromoWaterfallSource).FullName}}","interactiveIconsConfiguration":{"adsDownloadedInAdvance":2} },
            "CrossPromoWaterfallSourceConfigNode":{"productionServerUrl":"{{server.Address}}","queryForMoreGames":true} }
            """;
        ModuleTypes own = new(
            "Tests",
            [typeof(Metadata), typeof(IApplicationMetadataService), typeof(CrossPromoService), typeof(DefaultImpressionTarget), .. more]
        );
        // The regular metadata module is left out, because the Metadata class below provides the
        // same service.
        return new FrameworkRun(config, [.. FrameworkModules.All.Except([FrameworkModules.Metadata]), own]);
    }

    private sealed class Metadata : ApplicationMetadataService
    {
        /// <summary>
        /// Equals the productId in the served lists, which is how a list is matched to this game.
        /// </summary>
        public override string StoreApplicationIdentifier => "com.me";
    }

    /// <summary>
    /// Answers each question about consent with the status the test has set. The events ignore
    /// their subscribers, so no change is ever announced during a run.
    /// </summary>
    private sealed class Decisions : CoreService, IConsentService
    {
        /// <summary>
        /// Static, because the run creates the service from its type and the test has no instance
        /// to set.
        /// </summary>
        public static ConsentStatus Status;

        public event Action<ConsentType>? ConsentChanged { add { } remove { } }

        public event Action<ConsentType, string?, ConsentStatus>? ConsentStatusChanged { add { } remove { } }

        public event Action<string>? AskForConsentFailed { add { } remove { } }

        public IReadOnlyCollection<Consent> GetConsents(ConsentType consentType) => [new(consentType, Status)];

        public ConsentStatus GetConsentStatus(string serviceIdentifier) => Status;

        public bool DidAskForConsent(ConsentType consentType) => true;

        /// <summary>
        /// Throws, so that a run which tries to ask the player doesn't pass unnoticed.
        /// </summary>
        public Task<ConsentViewResult> AskForConsentAsync(ConsentType consentType) => throw new NotSupportedException();

        public Task<ConsentViewResult> OpenConsentManagementAsync() => throw new NotSupportedException();

        protected override void Initialize()
        {
        }

        protected override void Deinitialize()
        {
        }
    }

    /// <summary>
    /// Offers "device" with consent granted in each case, so that a difference in what the server
    /// receives can come from Decisions alone.
    /// </summary>
    private sealed class Identifiers : CoreService, IAdvertisingIdService
    {
        public event Action<ConsentStatus>? ConsentStatusChanged { add { } remove { } }

        public Task<AdvertisingIdInfo> GetAdvertisingIdInfoAsync() =>
            Task.FromResult(new AdvertisingIdInfo(true, "device", ConsentStatus.Granted, null));

        public ConsentStatus GetCachedConsentStatus() => ConsentStatus.Granted;

        protected override void Initialize()
        {
        }

        protected override void Deinitialize()
        {
        }
    }
}
