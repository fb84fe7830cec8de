using System.Text;

namespace Game;

/// <summary>Checks whether two models have the same parts in the same order. For model builders.</summary>
public sealed class CheckModelChilds : Component
{
    private const string EffectMark = "CFXM";
    private const string Line = "##############################";

    public SceneObject? model1;
    public SceneObject? model2;

    public void CheckModels()
    {
        if (model1 == null || model2 == null)
            return;
        var names1 = new List<string>();
        var names2 = new List<string>();
        Collect(model1.Transform, names1);
        Collect(model2.Transform, names2);
        for (var i = 0; i < 3; i++)
            EngineLog.Error(Line);
        var table = new StringBuilder();
        var allEqual = true;
        for (var i = 0; i < Math.Max(names1.Count, names2.Count); i++)
        {
            var name1 = i < names1.Count ? names1[i] : "---";
            var name2 = i < names2.Count ? names2[i] : "---";
            var equal = name1 == name2;
            allEqual &= equal;
            table.Append($"\t{name1} (model1)\t\t{name2} (model2)\t\t{equal}\n");
        }
        EngineLog.Error($"model1Childs.Count = {names1.Count}, model2Childs.Count = {names2.Count}");
        EngineLog.Error(table.ToString());
        EngineLog.Error($"{(allEqual ? "GOOD! " : "FAIL! ")}{model1.Name} and {model2.Name}");
    }

    private static void Collect(Transform parent, List<string> names)
    {
        foreach (var child in parent.Children)
        {
            if (
                child.Name.Contains(EffectMark, StringComparison.Ordinal) || child.Object.Tag.EndsWith(EffectMark, StringComparison.Ordinal)
            )
                continue;
            names.Add(child.Name);
            Collect(child, names);
        }
    }
}
