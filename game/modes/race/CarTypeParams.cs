namespace Game;

/// <summary>What the race knows of a vehicle that can be bought.</summary>
public sealed class CarTypeParams
{
    /// <summary>For who edits the table.</summary>
    public string editorName = "";

    public CarTypeEnum carType;
    public Sprite? sprite;

    /// <summary>Without a price the vehicle is free.</summary>
    public int coinsPrice;

    public bool isUnlocked;
}
