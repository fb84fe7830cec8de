namespace Game;

/// <summary>Tracks the level's unloading stations, shows what each still needs and notices when all are complete.</summary>
public sealed class TrainLevelManager : Component
{
    private static TrainLevelManager? _instance;

    /// <summary>Parent of the panels that show each station's progress. The first panel is the template for the others.</summary>
    public Transform? previewCargoParent;

    public int cargoInfoPanelsCount = 3;

    public CargoInfoPanel?[] cargoInfoPanels { get; private set; } = [];
    public TrainStopTrigger[] trainStopTriggers { get; private set; } = [];
    public bool levelInitialized { get; private set; }

    public static TrainLevelManager? Instance => SceneSingleton.Find(ref _instance);

    public void InitLevel()
    {
        if (previewCargoParent != null && previewCargoParent.ChildCount > 0)
            cargoInfoPanels = MakePanels(previewCargoParent);
        trainStopTriggers = [.. Search.All<TrainStopTrigger>().Where(static station => !station.loadAnimation)];
        for (var i = trainStopTriggers.Length; i < cargoInfoPanels.Length; i++)
            cargoInfoPanels[i].OrNone()?.Object.SetActive(false);
        levelInitialized = true;
    }

    private CargoInfoPanel?[] MakePanels(Transform parent)
    {
        foreach (var old in parent.Children.AsSpan(1))
            Destroy(old.Object);
        while (parent.ChildCount < cargoInfoPanelsCount)
            Copy(parent.Child(0).Object, parent);
        return Array.ConvertAll(parent.Children, static child => child.Get<CargoInfoPanel>());
    }

    public void UpdateCargoPreview()
    {
        if (!levelInitialized)
            return;
        for (var i = 0; i < ShownPanels; i++)
            cargoInfoPanels[i].OrNone()?.SetValues(trainStopTriggers[i]);
        CheckDeliveryStatus();
    }

    private int ShownPanels => Math.Min(cargoInfoPanels.Length, trainStopTriggers.Length);

    public void CheckDeliveryStatus()
    {
        for (var i = 0; i < ShownPanels; i++)
            if (cargoInfoPanels[i] != null && !cargoInfoPanels[i]!.isCompleted)
                return;
        TrainGameManager.Instance?.CurrentLevelCompleted();
    }
}
