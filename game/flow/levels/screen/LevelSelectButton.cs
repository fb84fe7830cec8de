using System.Globalization;
using Game;
using Palvane.Localization;

namespace UI.LevelSelect;

/// <summary>The button for one level on the select screen. Shows its image, number and stars, and whether the player may play it.</summary>
public sealed class LevelSelectButton : Component
{
    private const int NotShown = -1;

    /// <summary>Raised after a level was selected.</summary>
    public SceneEvent ButtonClickedEvent = new();

    public UiText? title;
    public Button? button;
    public Image? levelImage;
    public Color unlockColor = Color.White;
    public Color lockedColor = new(0.35f, 0.35f, 0.35f);
    public SceneObject? lockedContent;
    public SceneObject? unlockedContent;
    public SceneObject? comingSoonContent;
    public SceneObject? tryContent;
    public SceneObject? videoUnlockContent;
    public SceneObject? levelCompletedContent;
    public bool hideLockedContentOnComingSoon;
    public SceneObject? starsContent;

    public List<SceneObject> starsObjects = [];

    private int index = -1;
    private bool itsComingSoon;

    // 1 if the level can be played, 0 if it can't, and NotShown until the button shows either.
    private int buttonStateValue = NotShown;

    public int Index => index;

    /// <param name="itsComingSoon">Whether the button stands for levels that a later version of the game will add.</param>
    public void Init(int index, Sprite? sprite, bool itsComingSoon, int starsReached)
    {
        this.index = index;
        this.itsComingSoon = itsComingSoon;
        if (button != null)
        {
            button.OnClick.Add(ButtonClicked);
            button.Enabled = !itsComingSoon;
        }
        comingSoonContent.OrNone()?.SetActive(itsComingSoon);
        if (starsContent != null)
        {
            starsContent.SetActive(!itsComingSoon);
            for (var star = 0; star < starsObjects.Count; star++)
                starsObjects[star].SetActive(starsReached > star);
        }
        if (levelImage != null && sprite != null)
            levelImage.Sprite = sprite;
        // When the levels start again, their numbers go on, as on the other screens.
        var number = index + 1;
        if (LevelSelectController.Instance is { } levels)
            number += levels.TotalLoopCount * levels.levelParameters.Length;
        ShowNumber(number.ToString(CultureInfo.InvariantCulture));
    }

    private void ShowNumber(string number)
    {
        // The translation contains the words around the number.
        if (title.OrNone() is Label label)
            label.SetParameter(0, number);
        else if (title != null)
            title.Text = "LEVEL: " + number;
    }

    public void SetForceButtonState(bool isUnlocked, bool isUnlockedTemporary, bool isCompleted)
    {
        buttonStateValue = NotShown;
        SetButtonState(isUnlocked, isUnlockedTemporary, isCompleted);
    }

    /// <summary>Shows whether the level can be played. Does nothing if the button shows that already.</summary>
    public void SetButtonState(bool isUnlocked, bool isUnlockedTemporary, bool isCompleted)
    {
        if (itsComingSoon)
        {
            ShowComingSoon(isUnlocked);
            return;
        }
        var playable = isUnlocked || isUnlockedTemporary;
        var state = playable ? 1 : 0;
        if (state == buttonStateValue)
            return;
        buttonStateValue = state;
        SetPicture(isUnlocked);
        var opensByVideo = isUnlocked && videoUnlockContent != null && LevelSelectController.Instance?.VideoIndexToUnlockLevel == index;
        lockedContent.OrNone()?.SetActive(!isUnlocked);
        unlockedContent.OrNone()?.SetActive(playable && !opensByVideo);
        tryContent.OrNone()?.SetActive(!playable);
        videoUnlockContent.OrNone()?.SetActive(opensByVideo);
        levelCompletedContent.OrNone()?.SetActive(isCompleted);
    }

    private void ShowComingSoon(bool isUnlocked)
    {
        SetPicture(isUnlocked || hideLockedContentOnComingSoon);
        lockedContent.OrNone()?.SetActive(!isUnlocked && !hideLockedContentOnComingSoon);
        unlockedContent.OrNone()?.SetActive(isUnlocked);
        tryContent.OrNone()?.SetActive(false);
        videoUnlockContent.OrNone()?.SetActive(false);
        levelCompletedContent.OrNone()?.SetActive(false);
    }

    private void SetPicture(bool isUnlocked)
    {
        levelImage.OrNone()?.Color = isUnlocked ? unlockColor : lockedColor;
    }

    public void TryLevelByVideo() => LevelSelectController.Instance?.TryLevelByVideo(index);

    public void UnlockLevelByVideo() => LevelSelectController.Instance?.UnlockLevelByVideo(index, itsFromResultPage: false);

    private void ButtonClicked()
    {
        if (buttonStateValue != 1 || LevelSelectController.Instance is not { } levels)
            return;
        if (levels.VideoIndexToUnlockLevel == index)
        {
            levels.UnlockLevelByVideo(index, itsFromResultPage: false);
            return;
        }
        levels.ButtonLevel(index);
        ButtonClickedEvent.Raise();
    }
}
