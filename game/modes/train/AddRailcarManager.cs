using System.Globalization;
using static Game.TrainGameManager;

namespace Game;

/// <summary>The screen on which the player chooses the type of a railcar just bought.</summary>
public sealed class AddRailcarManager : Component
{
    private const float StartDelay = 0.1f;

    private static AddRailcarManager? _instance;

    public SceneObject? addRailcarBoard;

    /// <summary>
    /// Parent of the list's entries, one for each railcar type. Each entry has three children: the type's name, a large button and a second
    /// button. The large button's first child is the picture, and its third child contains the number of owned railcars.
    /// </summary>
    public Transform? buttonsParent;

    private UiText?[] ownedRailcarsTxts = [];

    public static AddRailcarManager? Instance => SceneSingleton.Find(ref _instance);

    protected override IEnumerator FirstFrameRoutine()
    {
        yield return Wait.Seconds(StartDelay);
        TrainManager.Instance?.Init();
        InitButtons();
        addRailcarBoard.OrNone()?.SetActive(false);
        UpdatePanel();
        // If the player bought a railcar but closed the game before choosing its type, ask for the type now.
        if (TrainManager.Instance?.BoughtRailcars < TrainUpgradesManager.Instance?.GetLevel(TrainUpgradesManager.AddWagon))
            ShowBoard();
        else
            TrainUpgradesManager.Instance?.HelpOut();
    }

    public void InitButtons()
    {
        if (buttonsParent == null)
            return;
        var entries = buttonsParent.Children;
        ownedRailcarsTxts = new UiText?[entries.Length];
        for (var i = 0; i < entries.Length; i++)
        {
            var type = i;
            var name = entries[i].Child(0);
            var face = entries[i].Child(1);
            var buy = entries[i].Child(2);
            name.Get<UiText>()!.Text = ((RailcarType)i).ToString().ToUpperInvariant();
            ownedRailcarsTxts[i] = face.Child(2).Child(0).Get<UiText>();
            face.Get<Button>()!.OnClick.Add(() => ButtonAddRailcarClicked(type));
            buy.Get<Button>()!.OnClick.Add(() => ButtonAddRailcarClicked(type));
            if (TrainGameManager.Instance is { } game && i < game.railcarSprites.Length)
                face.Child(0).Get<Image>()!.Sprite = game.railcarSprites[i];
        }
    }

    public void UpdatePanel()
    {
        var train = TrainManager.Instance;
        for (var i = 0; i < ownedRailcarsTxts.Length; i++)
            ownedRailcarsTxts[i].OrNone()?.Text = (train?.Owned(i) ?? 0).ToString(CultureInfo.InvariantCulture);
    }

    public void ButtonAddRailcarClicked(int buttonIndex)
    {
        TrainManager.LogClick(buttonIndex);
        TrainManager.Instance?.AddNewRailcar((RailcarType)buttonIndex);
        HideBoard();
        TrainUpgradesManager.Instance?.HelpOut();
        if (TrainGameTutorial.Instance is not { } tutorial)
            return;
        if (buttonIndex == (int)RailcarType.hopper)
            tutorial.CloseHopperTutorial();
        else if (buttonIndex == (int)RailcarType.flatcar)
            tutorial.CloseFlatcarTutorial();
    }

    public void ShowBoard()
    {
        UpdatePanel();
        Time.Scale = 0;
        addRailcarBoard.OrNone()?.SetActive(true);
    }

    public void HideBoard()
    {
        Time.Scale = 1;
        addRailcarBoard.OrNone()?.SetActive(false);
    }
}
