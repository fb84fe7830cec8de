namespace Game;

/// <summary>Hidden interiors of buildings, ready for a vehicle to crash into one.</summary>
public sealed class BuildingsInsideBuffer : Component
{
    public sealed class InsideBuffer
    {
        public Transform?[] insideTemplateTrans = [];

        private int bufferIndex;

        public Transform? GetTemplateTransform() =>
            bufferIndex < insideTemplateTrans.Length ? insideTemplateTrans[bufferIndex++].OrNone() : null;
    }

    private static BuildingsInsideBuffer? _instance;

    /// <summary>Available interiors, by building type.</summary>
    public InsideBuffer[] insidesBuffer = [];

    public static BuildingsInsideBuffer? Instance => SceneSingleton.Find(ref _instance);

    public Transform? GetInside(int buildingType) =>
        (uint)buildingType < insidesBuffer.Length ? insidesBuffer[buildingType].GetTemplateTransform() : null;
}
