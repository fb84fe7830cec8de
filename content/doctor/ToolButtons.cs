namespace GameContent;

/// <summary>Shows the three tools for a patient on the buttons.</summary>
internal sealed class ToolButtons : Component
{
    public Image[] pictures = [];

    /// <summary>Three pictures for each patient.</summary>
    public Sprite[] tools = [];

    public void Show(int patient)
    {
        for (var i = 0; i < pictures.Length; i++)
            pictures[i].Sprite = tools[patient * pictures.Length + i];
    }
}
