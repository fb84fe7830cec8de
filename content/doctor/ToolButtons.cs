namespace GameContent;

/// <summary>Shows on the buttons the three tools for the patient.</summary>
internal sealed class ToolButtons : Component
{
    public Image[] pictures = [];

    /// <summary>Three for each patient.</summary>
    public Sprite[] tools = [];

    public void Show(int patient)
    {
        for (var i = 0; i < pictures.Length; i++)
            pictures[i].Sprite = tools[patient * pictures.Length + i];
    }
}
