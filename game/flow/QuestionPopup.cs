namespace Game;

/// <summary>The one popup that asks or tells anything.</summary>
public sealed class QuestionPopup : BehaviourSingleton<QuestionPopup>
{
    public static bool IsShowed { get; private set; }

    public void ShowPopup(string title, string message, string ok) => ShowPopup(title, message, ok, "", null, null);

    public void ShowPopup(string title, string message, string ok, string cancel, Action? onOk, Action? onCancel)
    {
    }

    public void HidePopup()
    {
    }
}
