namespace Game;

/// <summary>Shows the decoration that belongs to the selected vehicle.</summary>
public sealed class SuperheroActivator : Component
{
    private const string Other = "Other";

    /// <summary>
    /// The decorations. Each has the name of the vehicle to which it belongs. The decoration named "Other" is for all other vehicles.
    /// </summary>
    public List<SceneObject> childs = [];

    protected override void OnEnabled()
    {
        var selected = NewCarCounterManager.Instance?.SelectedCarSettings?.name;
        var name = childs.Exists(child => child.Name == selected) ? selected : Other;
        foreach (var child in childs)
            child.SetActive(child.Name == name);
    }
}
