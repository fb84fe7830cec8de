namespace Game;

/// <summary>The row of one railcar type on the board of <see cref="TrainManager"/>.</summary>
public sealed class TrainManagerButton : Component
{
    public Button? buttonName;
    public Button? buttonAdd;
    public Button? buttonDec;
    public Image? railcarIcon;
    public UiText? railcarName;
    public UiText? railcarOwnedCounter;
}
