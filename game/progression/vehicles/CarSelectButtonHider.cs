namespace UI.CarSelect;

/// <summary>Shows the button that opens the vehicle selection only if there is more than one vehicle to choose from.</summary>
public sealed class CarSelectButtonHider : Component
{
    public SceneObject[] consent = [];

    private bool isReady;

    protected override void OnCreated()
    {
        CarSelectPanel.ButtonsCreatedEvent += UpdateContent;
        isReady = true;
    }

    protected override void OnEnabled() => UpdateContent();

    protected override void OnDestroyed()
    {
        isReady = false;
        CarSelectPanel.ButtonsCreatedEvent -= UpdateContent;
    }

    public void UpdateContent()
    {
        if (!isReady)
            return;
        var shown = CarSelectPanel.Instance is { EnabledCarButtons: > 0 };
        foreach (var entry in consent)
            entry.SetActive(shown);
    }
}
