namespace Game;

/// <summary>The switch for vibrations in the settings.</summary>
public sealed class VibrationController : Component
{
    /// <summary>Off until the first settings switch of the process has read the stored value.</summary>
    public static bool vibrationEnabled;

    public bool vibrateOnChangeState = true;
    public SceneObject?[] vibrationOnObjs = [];
    public SceneObject?[] vibrationOffObjs = [];

    public bool VibrationEnabled
    {
        get => Preferences.Get("vibrationEnabled", 1) == 1;
        set
        {
            Preferences.Set("vibrationEnabled", value ? 1 : 0);
            Preferences.Flush();
        }
    }

    protected override void OnFirstFrame()
    {
        vibrationEnabled = VibrationEnabled;
        UpdateButton();
    }

    public void UpdateButton()
    {
        vibrationOnObjs.SetActive(vibrationEnabled);
        vibrationOffObjs.SetActive(!vibrationEnabled);
    }

    public void ChangeVibrationEnabled()
    {
        SfxManager.PlayClick();
        vibrationEnabled = !vibrationEnabled;
        UpdateButton();
        VibrationEnabled = vibrationEnabled;
        if (vibrateOnChangeState && vibrationEnabled)
            Vibration.PlayHeavyVibe(false);
    }
}
