namespace Game;

/// <summary>The switch for vibrations in the settings.</summary>
public sealed class VibrationController : Component
{
    /// <summary>Whether vibrations are on. False until the switch in the settings has read the stored value.</summary>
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
