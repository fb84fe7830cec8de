namespace Game;

/// <summary>
/// A menu whose entries slide out from one point. This point is as far before the first entry as the second entry is behind it. Each entry
/// moves a little more slowly than the previous one.
/// </summary>
public sealed class GuiRectSwitcher : Component
{
    /// <summary>Speed at which each visible entry of the menu slides in, by its index.</summary>
    public Curve guiSpeedCurve = Curve.EaseInOut(0, 0.7f, 10, 0.2f);

    public bool defaultValue;
    public Button? button;
    public Transform? content;
    public bool hideWithBoard;
    public GuiImageAnim? backgroundImageAnim;
    public bool useOppsiteDir;

    private GuiRectAnim[] guiRectAnims = [];
    private SceneObject[] guiParents = [];
    private Vector2 posShift;
    private bool toggleValue;

    protected override void OnCreated()
    {
        if (content == null)
            content = Transform;
        guiRectAnims = [.. content.AllBelow<GuiRectAnim>(inactive: true)];
        guiParents = Array.ConvertAll(guiRectAnims, static entry => entry.Transform.Parent!.Object);
        MeasureSpacing();
        toggleValue = defaultValue;
        button.OrNone()?.OnClick.Add(ButtonClick);
        // Follow the changes of screens. There is no need to unsubscribe, because both objects are destroyed with the main scene.
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += HandleBoardShow;
    }

    protected override void OnFirstFrame()
    {
        if (IsNone(posShift.X) || IsNone(posShift.Y))
        {
            MeasureSpacing();
            if (useOppsiteDir)
                posShift = -posShift;
        }
        for (var i = 0; i < guiRectAnims.Length; i++)
        {
            guiRectAnims[i].RefreshHidePos(posShift * -(i + 1), true);
            if (toggleValue)
                guiRectAnims[i].ShowImmediately();
            else
                guiRectAnims[i].HideImmediately();
        }
        if (toggleValue)
            backgroundImageAnim.OrNone()?.ShowImmediately();
        else
            backgroundImageAnim.OrNone()?.HideImmediately();
    }

    private static bool IsNone(float distance) => Math.Abs(distance) < float.Epsilon;

    private void MeasureSpacing()
    {
        Canvas.ForceLayout();
        if (guiParents.Length < 2)
            return;
        var offset = guiParents[1].Transform.LocalPosition - guiParents[0].Transform.LocalPosition;
        posShift = new Vector2(offset.X, offset.Y);
    }

    public void ButtonClick()
    {
        SfxManager.PlayClick();
        SwitchToggle();
    }

    public void SwitchToggle()
    {
        toggleValue = !toggleValue;
        var visible = 0;
        for (var i = 0; i < guiRectAnims.Length; i++)
        {
            if (!guiParents[i].Active)
                continue;
            var entry = guiRectAnims[i];
            if (toggleValue)
                entry.speed = guiSpeedCurve.At(visible);
            entry.RefreshHidePos(posShift * -(visible + 1), toggleValue);
            if (toggleValue)
                entry.Show();
            else
                entry.Hide();
            visible++;
        }
        if (toggleValue)
            backgroundImageAnim.OrNone()?.Show();
        else
            backgroundImageAnim.OrNone()?.Hide();
    }

    private void HandleBoardShow(Board board)
    {
        if (hideWithBoard && toggleValue)
            SwitchToggle();
    }
}
