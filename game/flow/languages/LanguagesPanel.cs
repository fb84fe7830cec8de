using Palvane;
using Palvane.Localization;

namespace Game;

/// <summary>The list of languages. Stores the player's selection, and can open automatically at the first start.</summary>
public sealed class LanguagesPanel : BehaviourSingleton<LanguagesPanel>
{
    public const string LanguagePrefsKey = "SelectedLanguage";
    public const string WasShowedOnLaunchPrefsKey = "ChoosedLanguageOnLaunch";

    // These fields are static, so that their values survive a reload of the scene.
    private static ILocalizationService? _knownService;
    private static ILanguage[] _coreLanguages = [];
    private static string? _selectedLanguage;
    private static int _showSliderOnId = -1;

    /// <summary>How fast each button slides in, depending on its index in the list.</summary>
    public Curve guiSpeedCurve = Curve.EaseInOut(0, 0.7f, 10, 0.2f);

    /// <summary>The first button, and the template of the others.</summary>
    public LanguageButton? originButton;

    /// <summary>Whether the previous screen opens again when the player has selected a language.</summary>
    public bool backOnClick = true;

    public bool showOnFirstLaunch;

    /// <summary>Languages at the top of the list, in this order.</summary>
    public List<string> languageOrder = ["English"];

    /// <summary>Screens to which the back button never returns.</summary>
    public Board[] ignoreBoardToHide =
        [Board.none, Board.offlineEarnings, Board.rateMe, Board.waitForPM, Board.coinsStore, Board.languages];

    private readonly List<LanguageButton> _buttons = [];
    private Board _boardToHide = Board.none;
    private ScrollView? _scrollRect;

    public static bool ChoosedLanguageOnLaunch
    {
        get => Preferences.Get(WasShowedOnLaunchPrefsKey, 0) == 1;
        set => Preferences.Set(WasShowedOnLaunchPrefsKey, value ? 1 : 0);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (BoardManager.Instance is { } boards)
        {
            boards.OnBoardShow += BoardShow;
            boards.OnBoardHide += BoardHide;
        }
        if (Core.IsInitialized)
            Init();
        else
            Core.InitializationSucceeded += Init;
    }

    public void Init()
    {
        Core.InitializationSucceeded -= Init;
        if (Core.Localization is { } service && service != _knownService)
        {
            _knownService = service;
            ReadLanguages(service);
        }
        var selected = Array.FindIndex(_coreLanguages, static language => language.Name == _selectedLanguage);
        if (selected >= 0)
            _showSliderOnId = selected;
        BuildButtons();
        _scrollRect = Below<ScrollView>(inactive: true);
        Above<BoardAnim>()?.RefreshAdditionalContent(false);
        if (GameManager.Instance is { IsInited: false } game)
            game.OnGameInited += GameInited;
        else
            GameInited();
        if (BoardManager.Instance?.CurrentBoardIs(Board.languages) == true)
            RefreshView();
    }

    public void GameInited()
    {
        if (!showOnFirstLaunch || ChoosedLanguageOnLaunch)
            return;
        ChoosedLanguageOnLaunch = true;
        BoardManager.Instance?.ShowBoard(Board.languages);
    }

    public void BoardShow(Board board)
    {
        if (board == Board.languages)
        {
            if (_showSliderOnId != -1)
            {
                _scrollRect.OrNone()?.VerticalPosition = 1 - _showSliderOnId / (float)Math.Max(1, _coreLanguages.Length - 1);
                _showSliderOnId = -1;
            }
            RefreshView();
        }
        else if (board == Board.playMenu && showOnFirstLaunch && !ChoosedLanguageOnLaunch)
        {
            ChoosedLanguageOnLaunch = true;
            BoardManager.Instance?.ShowAsNextBoard(Board.languages);
        }
    }

    public void BoardHide(Board board)
    {
        _boardToHide = board;
        if (ignoreBoardToHide.Contains(board))
            _boardToHide = GameManager.liveOps ? Board.liveOps_playMenu : Board.playMenu;
    }

    public void ButtonClicked(string language)
    {
        _selectedLanguage = language;
        Preferences.Set(LanguagePrefsKey, language);
        RefreshView();
        if (backOnClick)
            ClickedButtonBack();
        else
            SfxManager.PlayClick();
    }

    public void ClickedButtonBack()
    {
        SfxManager.PlayClick();
        BoardManager.Instance?.ShowBoard(_boardToHide);
    }

    public void RefreshView()
    {
        foreach (var button in _buttons)
            button.RefreshButton(_selectedLanguage);
    }

    protected override void OnDestroyed()
    {
        Core.InitializationSucceeded -= Init;
        foreach (var button in _buttons)
            button.ClickedAction -= ButtonClicked;
        if (GameManager.Instance is { } game)
            game.OnGameInited -= GameInited;
        if (BoardManager.Instance is not { } boards)
            return;
        boards.OnBoardShow -= BoardShow;
        boards.OnBoardHide -= BoardHide;
    }

    private void ReadLanguages(ILocalizationService service)
    {
        var languages = service.GetAllLanguages();
        for (var place = 0; place < languageOrder.Count; place++)
        {
            if (languages.Find(language => language.Name == languageOrder[place]) is not { } language)
                continue;
            languages.Remove(language);
            languages.Insert(Math.Min(place, languages.Count), language);
        }
        // Selects the stored language. If there is none, or the game no longer has it, the current language stays selected.
        if (!Preferences.Has(LanguagePrefsKey))
            Preferences.Set(LanguagePrefsKey, service.ActiveLanguage?.Name);
        else if (service.GetLanguage(Preferences.Get(LanguagePrefsKey, "")) is { } saved)
            service.SetActiveLanguage(saved);
        _coreLanguages = [.. languages];
        _selectedLanguage = service.ActiveLanguage?.Name;
    }

    private void BuildButtons()
    {
        if (originButton == null)
            return;
        for (var i = 0; i < _coreLanguages.Length; i++)
        {
            var button = i == 0 ? originButton : EngineObject.Copy(originButton, originButton.Transform.Parent);
            button.Init(_coreLanguages[i].Name, _coreLanguages[i].TranslatedName);
            button.ClickedAction += ButtonClicked;
            if (button.Transform.ChildCount > 0 && button.Transform.Child(0).Get<GuiRectAnim>() is { } slide)
                slide.speed = guiSpeedCurve.At(i);
            _buttons.Add(button);
        }
    }
}
