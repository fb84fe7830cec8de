namespace Game;

/// <summary>What the race knows of a vehicle that can be bought.</summary>
public sealed class CarTypeParams
{
    /// <summary>Only tells who edits the table which vehicle it is.</summary>
    public string editorName = "";

    public CarTypeEnum carType;
    public Sprite? sprite;

    /// <summary>Without a price the vehicle is free.</summary>
    public int coinsPrice;

    public bool isUnlocked;
}
