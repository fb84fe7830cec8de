namespace Game;

/// <summary>
/// A certificate for completing all levels. It has a check mark for each time the player has done so, and a stamp for the latest time.
/// </summary>
public sealed class ResultPageCertyficat : Component
{
    public Image?[] checkmarks = [];
    public SceneObject?[] stempelAnim = [];

    /// <summary>The object that is hidden to make room for the certificate.</summary>
    public SceneObject? toDisable;

    public SceneObject? container;

    protected override void OnCreated()
    {
        stempelAnim.SetActive(false);
        foreach (var mark in checkmarks)
            mark.OrNone()?.Object.SetActive(false);
        if (LevelSelectController.Instance is { TotalLoopCount: > 0 } levels)
            ShowStempel(levels.TotalLoopCount - 1);
    }

    public void ShowStempel(int id) => StartRoutine(StempelCoro(id));

    private IEnumerator StempelCoro(int id)
    {
        if ((uint)id >= (uint)checkmarks.Length)
            yield break;
        container.OrNone()?.SetActive(true);
        stempelAnim.SetActive(false);
        for (var i = 0; i < checkmarks.Length; i++)
            checkmarks[i].OrNone()?.Object.SetActive(i < id);
        if (toDisable != null)
        {
            yield return Wait.Seconds(0.3);
            toDisable.SetActive(false);
            yield return Wait.Seconds(0.2);
        }
        else
        {
            yield return Wait.Seconds(0.5);
        }
        if (id < stempelAnim.Length)
            stempelAnim[id].OrNone()?.SetActive(true);
        if (checkmarks[id].OrNone() is not { } mark)
            yield break;
        mark.Object.SetActive(true);
        mark.Enabled = false;
        yield return Wait.Seconds(1.5);
        mark.Enabled = true;
    }
}
