/*
 * Checks when a billboard in the scene shows a promoted game instead of an advertisement, which
 * game it gets and when it accepts taps. Start builds a scene with a camera, a canvas button and
 * the wanted number of billboards, puts a Recorder in place of the network's SDK and waits for
 * GadsmeBinding to initialize. Along the way it fills the fields boards and network, so tests can
 * use them only after calling it.
 */
using System.Text;
using Game.Tests.Flow;
using Game.Tests.Sdk;
using Zentrik.HyperCasual;

namespace Game.Tests.Ads;

public class BillboardTests
{
    /// <summary>
    /// Gives the running game the id that CreateApp builds for "Morvalt", which marks that entry as
    /// the game itself. It must not be promoted on its own billboards.
    /// </summary>
    private static readonly byte[] Services = Encoding.UTF8.GetBytes(
        "<plist><dict><key>appId</key><string>com.Morvalt</string></dict></plist>"
    );

    private readonly List<GadsmeSceneObject> boards = [];
    private Recorder network = null!;

    // Test data: settings, the events that the billboard's advertisement reports, and whether another game is shown in its place.
    [Theory]
    [InlineData("", "", true)]
    [InlineData("", "Loaded", false)]
    [InlineData("", "Rendered", false)]
    [InlineData("", "Rendered Failed", true)]
    [InlineData("", "Loaded Gone", false)]
    [InlineData("GADSME_USE_ONLY_CP = true", "Loaded Rendered", true)]
    [InlineData("GADSME_ENABLED = false", "", null)]
    [InlineData("_GAME_VERSION_ON_STORE = 0.1", "", null)]
    public void Another_game_fills_a_billboard_without_an_advertiser(string values, string told, bool? shown)
    {
        using var run = Start(values + "\nGADSME_CROSSPROMO_ORDER = Yorvane", boardCount: 1);
        var board = boards[0];
        // "Loaded" and "Failed" become onContentLoaded and onContentFailed; "Rendered" sends
        // onRenderChange with true and "Gone" with false. Empty entries are removed because an
        // empty word would count as "Gone".
        foreach (var word in told.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            board.placement!.Receive(word is "Loaded" or "Failed" ? "onContent" + word : "onRenderChange", word == "Rendered");
        // A null in shown means that the whole billboard is switched off, not just the promoted
        // game.
        Assert.Equal(shown is not null, board.Object.ActiveSelf);
        Assert.Equal(shown ?? false, board.Object.Active && board.crossPromoObject!.crossPromoContent!.ActiveSelf);
    }

    [Fact]
    public void Every_game_is_promoted_before_one_repeats()
    {
        // The list holds a duplicate in other capitals, an unknown name and the game itself, which
        // leaves Yorvane and Abrelo. The second setting adds Gostrel, so six boards make two
        // rounds of three.
        using var run = Start(
            "GADSME_CROSSPROMO_ORDER = Yorvane;abrelo;YORVANE;Nobody;Morvalt\nGADSME_USE_ALL_CROSSPROMO = true",
            boardCount: 6
        );
        var dealt = boards.ConvertAll(static board => board.crossPromoObject!.DisplayApp);
        DisplayAppEnumType[] all = [DisplayAppEnumType.Abrelo, DisplayAppEnumType.Gostrel, DisplayAppEnumType.Yorvane];
        // Order sorts by enum value, so the array above must be in that order too. The sequence
        // within a round isn't checked.
        Assert.Equal(all, dealt.Take(3).Order());
        Assert.Equal(all, dealt.Skip(3).Order());
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("GADSME_FORCE_CLICABLE_ON_GAMEPLAY = true", true)]
    public void Billboards_ignore_taps_during_a_run_unless_configured(string values, bool taken)
    {
        using var run = Start(values, boardCount: 0);
        // Initialization has to end with touches switched on; the calls below are compared with
        // the latest entry only.
        Assert.Equal("setTouchHandling(True)", network.Calls[^1]);
        GadsmeBinding.Instance!.SetInteractions(false, fromGameplay: true);
        Assert.Equal($"setTouchHandling({taken})", network.Calls[^1]);
        GadsmeBinding.Instance.SetInteractions(false, fromGameplay: false);
        Assert.Equal("setTouchHandling(False)", network.Calls[^1]);
    }

    /// <summary>
    /// Both cases release the pointer at the same point over the billboard, so only the starting
    /// point decides.
    /// </summary>
    [Theory]
    [InlineData(540, 960, true)]
    [InlineData(540, 300, false)]
    public void Tap_on_a_billboard_opens_the_game_unless_it_began_on_a_button(float x, float y, bool opens)
    {
        using var run = Start("GADSME_CROSSPROMO_ORDER = Yorvane", boardCount: 1);
        run.Run.Pointer.Down(x, y);
        run.Run.Step(3);
        run.Run.Pointer.Move(540, 960);
        run.Run.Step(3);
        run.Run.Pointer.Up();
        run.Run.Step(3);
        Assert.Equal(opens ? 1 : 0, run.Events("address.opened").Length);
    }

    private FlowRun Start(string values, int boardCount)
    {
        // The test's values follow the default store version, so a test can override it: the case
        // with 0.1 relies on the later line winning.
        var run = new FlowRun(remoteValues: "_GAME_VERSION_ON_STORE = 99\n" + values, main: AddBoards, content: static content =>
        {
            content.Text("Android/AndroidConfiguration", static () => Services);
            content.Asset(DisplayAppCrossPromoConfig.configName, static () => DataAsset.Create<DisplayAppCrossPromoConfig>(static asset =>
                asset.crossPromoSettings = Array.ConvertAll(["Morvalt", "Yorvane", "Gostrel", "Abrelo"], CreateApp)));
        });
        run.Start();
        Assert.True(run.Run.StepUntil(static () => GadsmeBinding.Instance!.IsInitialized, seconds: 10));
        run.Run.Step(3);
        return run;

        void AddBoards(SceneBuilder s)
        {
            network = Recorder.Register(BillboardNetwork.SdkClass);
            s.Object("Camera").Add<Camera>().Object.Tag = Camera.MainTag;
            var canvas = SceneObject.Element("Canvas");
            canvas.Add<Canvas>();
            var button = SceneObject.Element("Button", canvas);
            ((RectTransform)button.Transform).SetSize(400, 300);
            // Moves the button 660 below the middle of the screen. With the middle at y = 960 its
            // centre is at 300, where the second tap test begins.
            button.Transform.LocalPosition = new Vector3(0, -660, 0);
            button.Add<Image>();
            s.Object("Binding").Add<GadsmeBinding>();
            for (var i = 0; i < boardCount; i++)
                boards.Add(AddBoard(s));
        }
    }

    private static GadsmeSceneObject AddBoard(SceneBuilder s)
    {
        var board = s.Object("Board", at: new Vector3(0, 0, 20)).Add<GadsmeSceneObject>();
        // The placement isn't assigned here, although the tests use board.placement, so
        // GadsmeSceneObject has to find this child itself.
        s.Object("Surface", board.Object).Add<BillboardPlacement>();
        var offer = board.crossPromoObject = s.Object("Game", board.Object).Add<GadsmeCrossPromoObject>();
        offer.crossPromoContent = s.Object("Content", offer.Object);
        // Put an offer on the screen, behind everything else.
        var target = offer.Object.Add<BoxCollider>();
        target.Size = new Vector3(60, 60, 0.1f);
        offer.crossPromoCollider = target;
        // Connects the tap by hand; without this binding a tap on the collider wouldn't reach
        // CrossPromoClicked.
        offer.Object.Add<ColliderButton>().OnButtonUpAsButton.Bind(board, static b => b.CrossPromoClicked());
        return board;
    }

    /// <summary>
    /// AdsetName and AppTypeID share the name, which the tests also use in the promotion order and
    /// as DisplayAppEnumType members.
    /// </summary>
    private static DisplayAppCrossPromoInfo CreateApp(string name) => new()
    {
        AdsetName = name,
        AppTypeID = name,
        AppID_GP = "com." + name,
        AppIcon = new Sprite(new Texture(4, 4)),
    };
}
