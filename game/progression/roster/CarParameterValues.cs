namespace Game;

/// <summary>The lowest and highest value of each property across all vehicles, for the bars that compare vehicles.</summary>
public static class CarParameterValues
{
    private const int ValueCount = (int)ValueType.LENGTH;

    private static readonly (float Min, float Max)[] valueMinMax = new (float, float)[ValueCount];
    private static readonly Dictionary<int, float[]> carParameters = [];

    /// <summary>Properties for which a lower value is better.</summary>
    private static readonly ValueType[] invertedPercentages = [ValueType.WEIGHT];

    public enum ValueType
    {
        SPEED = 0,
        WEIGHT = 1,

        /// <summary>Not a property: the number of properties.</summary>
        LENGTH = 2,
    }

    /// <summary>Resets the ranges. Must be called before the values of the vehicles are added.</summary>
    public static void Init() => Array.Fill(valueMinMax, (float.MaxValue, float.MinValue));

    public static void AddValue(int carID, ValueType type, float value)
    {
        if (!carParameters.TryGetValue(carID, out var values))
            carParameters[carID] = values = new float[ValueCount];
        values[(int)type] = value;
        ref var range = ref valueMinMax[(int)type];
        range = (Math.Min(range.Min, value), Math.Max(range.Max, value));
    }

    public static float GetValue(int carID, ValueType type) => type == ValueType.LENGTH ? -1 : carParameters[carID][(int)type];

    /// <summary>A vehicle's value within its range, 0 to 1. If all vehicles have the same value, every bar is full.</summary>
    public static float GetValuePercent(int carID, int valueID)
    {
        var type = (ValueType)valueID;
        var value = GetValue(carID, type);
        if (value <= 0)
            return 0;
        var (min, max) = valueMinMax[valueID];
        if (max <= min)
            return 1;
        var share = (value - min) / (max - min);
        return invertedPercentages.Contains(type) ? 1 - share : share;
    }
}
