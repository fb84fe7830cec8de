namespace Game;

/// <summary>Shop data of a vehicle in the race.</summary>
public sealed class CarTypeParams
{
    /// <summary>A name for people who edit the table. The game does not use it.</summary>
    public string editorName = "";

    public CarTypeEnum carType;
    public Sprite? sprite;

    /// <summary>Price in coins. Without one, the vehicle is free.</summary>
    public int coinsPrice;

    public bool isUnlocked;
}
