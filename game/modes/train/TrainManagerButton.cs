namespace Game;

/// <summary>The entry of one railcar type on the screen on which the player edits the train.</summary>
public sealed class TrainManagerButton : Component
{
    public Button? buttonName;
    public Button? buttonAdd;
    public Button? buttonDec;
    public Image? railcarIcon;
    public UiText? railcarName;
    public UiText? railcarOwnedCounter;
}
