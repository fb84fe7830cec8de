namespace GameContent;

/// <summary>Shows the three tools for a patient on the buttons.</summary>
internal sealed class ToolButtons : Component
{
    public Image[] pictures = [];

    /// <summary>Pictures of the tools: three for each patient, in the order in which the patients are treated.</summary>
    public Sprite[] tools = [];

    public void Show(int patient)
    {
        for (var i = 0; i < pictures.Length; i++)
            pictures[i].Sprite = tools[patient * pictures.Length + i];
    }
}
