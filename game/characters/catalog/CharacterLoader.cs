using System.Globalization;

namespace Game.Character;

/// <summary>Loads the chosen character and gives its bodies to the character's controller.</summary>
public sealed class CharacterLoader : Component
{
    /// <summary>Parent object of the animated body.</summary>
    public Transform? animationContaigner;
    public RagdollController? ragdollController;

    /// <summary>Objects on the body, such as props in its hands, that are kept when another character is selected.</summary>
    public Transform?[] transformReparentHelper = [];

    /// <summary>Whether the old character's objects are kept even if the new character has objects with the same names.</summary>
    public bool reparentUseOriginTrans;

    private readonly List<TransformValues> transformValues = [];
    private TemplateLoader templateLoader = null!;

    public CharacterManager.CharaterParameters? CurrentCharacterParameters { get; private set; }

    public bool IsCharacterContaignerLoaded { get; private set; }

    public CharacterContaigner? CurrentCharacterContaigner { get; private set; }

    /// <summary>The character that is in the scene now. It stays there if the next character's template can't be loaded.</summary>
    private CharacterContaigner? Grafted { get; set; }

    protected override void OnCreated()
    {
        templateLoader = Object.Add<TemplateLoader>();
        foreach (var kept in transformReparentHelper)
            if (kept != null)
                transformValues.Add(new TransformValues(kept, reparentUseOriginTrans));
        CharacterManager.CharacterSelectedStateEvent += CharacterSelected;
    }

    protected override void OnDestroyed() => CharacterManager.CharacterSelectedStateEvent -= CharacterSelected;

    protected override void OnFirstFrame() => CharacterManager.Instance?.SelectDefaultOrLastCharacter();

    public void CharacterSelected(CharacterManager.CharaterParameters character, bool selected)
    {
        if (selected)
            LoadCharacter(character);
    }

    public void LoadCharacter(CharacterManager.CharaterParameters character)
    {
        if (templateLoader.IsLoaded || templateLoader.IsLoading)
            templateLoader.Unload();
        CurrentCharacterParameters = character;
        templateLoader.templatePath = string.Format(CultureInfo.InvariantCulture, CharacterManager.TemplatePathScheme, character.name);
        templateLoader.Load(TemplateLoaded, TemplateLoadedFail);
    }

    public void TemplateLoaded(SceneObject loaded)
    {
        foreach (var kept in transformValues)
            kept.TrySafeParent(Transform);
        RemovePrevious();
        if (loaded.Get<CharacterContaigner>() is not { } container || ragdollController == null || animationContaigner == null)
        {
            TemplateLoadedFail();
            return;
        }
        Grafted = CurrentCharacterContaigner = container;
        IsCharacterContaignerLoaded = true;
        container.TryCustomReparent(transformValues);
        if (container.character.OrNone()?.Transform is { } body)
            Graft(body, animationContaigner, ragdollController.Transform);
        if (container.characterTpos.OrNone()?.Transform is { } standing)
            PutLike(standing, animationContaigner, ragdollController.Transform);
        CharacterManager.Instance?.CharacterLoaded(container);
    }

    private void RemovePrevious()
    {
        // Unloading the previous character's template doesn't remove the objects that were moved out of it, so destroy them here.
        if (Grafted is { } previous)
        {
            DestroyObject(previous.characterTpos);
            DestroyObject(previous.character);
            DestroyObject(previous.Object);
        }
        Grafted = CurrentCharacterContaigner = null;
    }

    private static void PutLike(Transform item, Transform holder, Transform parent)
    {
        item.SetParent(parent);
        item.CopyLocalValues(holder);
    }

    /// <summary>
    /// Replaces the bones below <paramref name="holder"/> with those of the loaded body. Animations only affect bones below this object.
    /// </summary>
    private void Graft(Transform body, Transform holder, Transform parent)
    {
        PutLike(body, holder, parent);
        foreach (var old in holder.Children)
        {
            if (RagdollController.IsEffect(old))
                continue;
            old.SetParent(null);
            Remove(old.Object);
        }
        foreach (var bone in body.Children)
            bone.SetParent(holder);
        Remove(body.Object);
    }

    private void Remove(SceneObject item)
    {
        item.SetActive(false);
        DestroyObject(item);
    }

    /// <summary>Called when the character can't be loaded. No run can start until another character has loaded.</summary>
    public void TemplateLoadedFail()
    {
        IsCharacterContaignerLoaded = false;
        CurrentCharacterContaigner = null;
        CurrentCharacterParameters = null;
        CharacterManager.Instance?.CharacterLoadedFail();
    }

    public void DestroyObject(EngineObject? item)
    {
        if (item != null)
            Destroy(item);
    }
}
