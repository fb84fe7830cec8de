namespace Game.Character;

/// <summary>A page of the store with a button for each item of a catalogue.</summary>
public abstract class CatalogPanel<T, TButton> : BehaviourSingleton<T>
    where T : CatalogPanel<T, TButton>
    where TButton : CatalogButton
{
    /// <summary>The first button; the others are copies of it.</summary>
    public TButton? originButton;

    private protected readonly List<TButton> buttons = [];

    public ScrollView? scrollRect { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        scrollRect = Below<ScrollView>(inactive: true);
        originButton.OrNone()?.Object.SetActive(false);
    }

    /// <summary>
    /// Adds a button to the row. The first button is the original from the scene, all others are copies of it. Add all buttons before you
    /// fill in the first one, because copies would get its picture and price.
    /// </summary>
    private protected void AddButton(Transform row)
    {
        var made = originButton!;
        if (buttons.Count > 0)
            made = Copy(made, row);
        else if (made.Transform.Parent != row)
            made.Transform.SetParent(row);
        buttons.Add(made);
    }

    public void RefreshButtons()
    {
        foreach (var button in buttons)
            button.RefreshButton();
    }

    /// <summary>Number of items that the player can currently afford.</summary>
    public int GetAvailableCount()
    {
        var count = 0;
        foreach (var button in buttons)
            if (button.IsAvailableToBuy)
                count++;
        return count;
    }
}
