namespace GameContent;

/// <summary>Fades a button while it can't be used.</summary>
internal sealed class FadesWhenOff : Component
{
    private const float Faint = 0.4f;

    private Button _button = null!;
    private CanvasGroup _group = null!;
    private bool _isOn = true;

    protected override void OnCreated()
    {
        _button = Get<Button>()!;
        _group = Object.Add<CanvasGroup>();
    }

    protected override void LateStep()
    {
        if (_isOn == _button.Interactable)
            return;
        _isOn = _button.Interactable;
        _group.Alpha = _isOn ? 1 : Faint;
    }
}
