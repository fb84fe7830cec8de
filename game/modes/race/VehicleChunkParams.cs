namespace Game;

/// <summary>How a group of vehicles performs on one kind of ground.</summary>
public sealed class VehicleChunkParams
{
    public CarTypeEnum carType;
    public List<CarTypeEnum> alternativeCarTypes = [];

    /// <summary>Height above the ground for each entry of <see cref="alternativeCarTypes"/>, in metres.</summary>
    public float[] alternativeCarHeight = [];

    public float speedMultiplier = 0.5f;

    /// <summary>Height above the ground. When negative, the vehicles sink.</summary>
    public float targetHeight;

    public bool HaveAlternativeHeight => alternativeCarHeight.Length > 0;

    public bool Has(CarTypeEnum type) => carType == type || alternativeCarTypes.Contains(type);

    public float TargetHeight(CarTypeEnum type)
    {
        var place = HaveAlternativeHeight ? alternativeCarTypes.IndexOf(type) : -1;
        return place >= 0 && place < alternativeCarHeight.Length ? alternativeCarHeight[place] : targetHeight;
    }
}
