using System.Globalization;
using static Game.TrainGameManager;

namespace Game;

/// <summary>Stores the composition of the player's train, and runs the screen on which the player adds and removes railcars.</summary>
public sealed class TrainManager : Component
{
    private const string TrainKey = "trainString";
    private const int Types = (int)RailcarType._LENGTH;

    private static TrainManager? _instance;

    public SceneObject? addRailcarBoard;

    /// <summary>Parent of the list's entries, one for each railcar type.</summary>
    public Transform? buttonsParent;

    /// <summary>Parent of the railcar pictures. The first one is the locomotive and always stays.</summary>
    public Transform? previewParent;

    public SceneObject? firstPreviewRailcarIcon;

    private readonly List<int> trainConfig = [];
    private readonly int[] usedRailcars = new int[Types];
    private TrainManagerButton[] _rows = [];

    public string trainString { get; private set; } = "";

    /// <summary>How many railcars the player owns, by type.</summary>
    public PrefsBackedArray ownedRailcars { get; } = new("ownedRailcars", Types);

    public static TrainManager? Instance => SceneSingleton.Find(ref _instance);

    /// <summary>Puts the player's train on the track. Called while the scene starts.</summary>
    public void Init()
    {
        if (ownedRailcars[0] == 0)
            ownedRailcars[0] = 1;
        LoadSceneTrain();
        InitButtons();
        RebuildTrain();
        addRailcarBoard.OrNone()?.SetActive(false);
    }

    public void LoadSceneTrain()
    {
        trainString = Preferences.Get(TrainKey, "0");
        EngineLog.Info("LoadTrain: " + trainString, this);
        trainConfig.Clear();
        foreach (var piece in trainString.Split(';'))
        {
            if (int.TryParse(piece, NumberStyles.Integer, CultureInfo.InvariantCulture, out var type) && type is >= 0 and < Types)
            {
                trainConfig.Add(type);
                continue;
            }
            EngineLog.Error("String contains invalid integer values.", this);
            trainConfig.Clear();
            trainConfig.Add((int)RailcarType.locomotive);
            break;
        }
        Array.Clear(usedRailcars);
        foreach (var type in trainConfig)
            usedRailcars[type]++;
    }

    public void SaveSceneTrain()
    {
        trainString = string.Join(';', trainConfig.Select(static type => type.ToString(CultureInfo.InvariantCulture)));
        EngineLog.Info("SaveTrain: " + trainString, this);
        Preferences.Set(TrainKey, trainString);
    }

    public void InitButtons()
    {
        if (buttonsParent == null)
            return;
        _rows = Array.ConvertAll(buttonsParent.Children, static child => child.Get<TrainManagerButton>()!);
        for (var i = 0; i < _rows.Length; i++)
        {
            var row = _rows[i];
            var type = i;
            row.railcarName.OrNone()?.Text = ((RailcarType)i).ToString();
            row.railcarIcon.OrNone()?.Sprite = SpriteOf(i);
            row.buttonAdd.OrNone()?.OnClick.Add(() => ButtonAddOwnedRailcarToTrainClicked(type));
            row.buttonDec.OrNone()?.OnClick.Add(() => ButtonDecOwnedRailcarToTrainClicked(type));
        }
        UpdatePanelButtons();
    }

    private static Sprite? SpriteOf(int type) =>
        TrainGameManager.Instance is { } game && type >= 0 && type < game.railcarSprites.Length ? game.railcarSprites[type] : null;

    internal int Owned(int type) => type < Types ? ownedRailcars[type] : 0;

    /// <summary>Number of owned railcars, without the first locomotive.</summary>
    internal int BoughtRailcars
    {
        get
        {
            var count = -1;
            for (var type = 0; type < Types; type++)
                count += ownedRailcars[type];
            return count;
        }
    }

    /// <summary>Whether the level needs a cargo that one of the player's railcars can carry.</summary>
    internal bool CanEarn
    {
        get
        {
            if (TrainLevelManager.Instance is not { } level || TrainGameManager.Instance is not { } game)
                return true;
            for (var type = 0; type < game.railcarTemplates.Length; type++)
                if (Owned(type) > 0 && game.railcarTemplates[type].OrNone()?.Get<RailcarController>() is { } railcar
                    && Array.Exists(level.trainStopTriggers, station => railcar.IsCompatibleWithCargo(station.cargoTypeToInteraction)))
                    return true;
            return false;
        }
    }

    public int GetRailcarTypeCount(RailcarType railcarType)
    {
        var count = 0;
        foreach (var type in trainConfig)
            if (type == (int)railcarType)
                count++;
        return count;
    }

    /// <summary>Adds a bought railcar to the running train.</summary>
    public void AddNewRailcar(RailcarType railcarType)
    {
        ownedRailcars[(int)railcarType]++;
        Join(railcarType);
        TrainGameManager.Instance?.mainTrain.OrNone()?.Append(railcarType);
    }

    private void Join(RailcarType railcarType)
    {
        usedRailcars[(int)railcarType]++;
        trainConfig.Add((int)railcarType);
        SaveSceneTrain();
    }

    public void AddRailcarToTrain(RailcarType railcarType)
    {
        Join(railcarType);
        UpdatePanelButtons();
    }

    public void DecRailcarToTrain(RailcarType railcarType)
    {
        usedRailcars[(int)railcarType]--;
        trainConfig.Remove((int)railcarType);
        SaveSceneTrain();
        UpdatePanelButtons();
    }

    public void ButtonAddOwnedRailcarToTrainClicked(int buttonIndex)
    {
        LogClick(buttonIndex);
        AddRailcarToTrain((RailcarType)buttonIndex);
    }

    public void ButtonDecOwnedRailcarToTrainClicked(int buttonIndex)
    {
        LogClick(buttonIndex);
        DecRailcarToTrain((RailcarType)buttonIndex);
    }

    internal static void LogClick(int buttonIndex) =>
        EngineLog.Info("Button clicked: " + buttonIndex.ToString(CultureInfo.InvariantCulture));

    public void UpdatePanelButtons()
    {
        for (var i = 0; i < _rows.Length; i++)
        {
            var used = i < Types ? usedRailcars[i] : 0;
            // The train must keep at least one locomotive.
            var min = i == (int)RailcarType.locomotive ? 2 : 1;
            _rows[i].buttonAdd.OrNone()?.Object.SetActive(used < Owned(i));
            _rows[i].buttonDec.OrNone()?.Object.SetActive(used >= min);
            _rows[i].railcarOwnedCounter.OrNone()?.Text = Owned(i).ToString(CultureInfo.InvariantCulture);
        }
        UpdatePreview();
    }

    public void UpdatePreview()
    {
        if (previewParent == null || firstPreviewRailcarIcon == null)
            return;
        foreach (var old in previewParent.Children.AsSpan(1))
            Destroy(old.Object);
        foreach (var type in trainConfig.Skip(1))
            if (Copy(firstPreviewRailcarIcon, previewParent).Get<Image>() is { } icon)
                icon.Sprite = SpriteOf(type);
    }

    public void ShowBoard()
    {
        Time.Scale = 0;
        addRailcarBoard.OrNone()?.SetActive(true);
        UpdatePanelButtons();
    }

    public void HideBoard()
    {
        addRailcarBoard.OrNone()?.SetActive(false);
        Time.Scale = 1;
    }

    public void ApplyButton()
    {
        RebuildTrain();
        HideBoard();
    }

    /// <summary>
    /// Closes the screen on which the train is edited. The changes are kept and take effect the next time the game starts.
    /// </summary>
    public void CancelButton() => HideBoard();

    private void RebuildTrain()
    {
        if (TrainGameManager.Instance?.mainTrain.OrNone() is not { } train)
            return;
        train.DestroyTrain();
        train.CreateTrain([.. trainConfig]);
    }
}
