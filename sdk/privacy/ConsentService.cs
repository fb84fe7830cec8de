/*
 * Asks the player for consent through the configured views, keeps the answers per service and
 * tells listeners about changes. Initialize merges the ConsentConfigNode entries into one
 * ConsentViewInfo per view name, then starts AskForConsentAutomatically without waiting for it.
 * That method and outside callers go through AskForConsentAsync, which shows the matching views
 * one after the other and hands the collected answers to ApplyConsentChange, where _consents is
 * written and the change events are raised. The advertising status doesn't come from _consents:
 * GetConsents reads it from IAdvertisingIdService.
 */
using System.Collections.Concurrent;
using System.Text;
using Palvane.AdvertisingId;
using Palvane.Utility;

namespace Palvane.Privacy;

[RequiredServices]
public class ConsentService : CoreService, IConsentService
{
    /// <summary>Order in which the player is asked for the types of consent.</summary>
    private static readonly ConsentType[] ConsentPriority = [ConsentType.Legal, ConsentType.AdvertisingIdentifier];

    // Thread-safe, because reports of ad revenue read the consents on other threads.
    private readonly ConcurrentDictionary<string, Consent> _consents = [];
    /// <summary>
    /// Holds single types, not combinations, so that DidAskForConsent can test them one by one.
    /// </summary>
    private readonly HashSet<ConsentType> _didAskForConsent = [];
    /// <summary>
    /// Starts out completed, so IsAskingAtStart is false until Initialize starts the questions, and
    /// stays false if there is no configuration.
    /// </summary>
    private Task _automaticAsk = Task.CompletedTask;
    /// <summary>
    /// Sorted by GetPriority. The list is replaced as a whole and not changed in place.
    /// </summary>
    private List<ConsentViewInfo> _consentViewInfos = [];
    /// <summary>
    /// Union of the types of all accepted configuration entries. AskForConsentAsync refuses a
    /// request that contains any other type.
    /// </summary>
    private ConsentType _supportedConsentTypes;

    /// <summary>
    /// Raised once per type, after all answers of a request are stored.
    /// </summary>
    public virtual event Action<ConsentType>? ConsentChanged;

    /// <summary>
    /// Raised for each answer, including answers without a service identifier, which aren't stored.
    /// </summary>
    public virtual event Action<ConsentType, string?, ConsentStatus>? ConsentStatusChanged;

    /// <summary>
    /// Raised for each view that fails and for each request that AskForConsentAsync refuses, but
    /// not by OpenConsentManagementAsync.
    /// </summary>
    public virtual event Action<string>? AskForConsentFailed;

    /// <summary>Whether the questions that are asked at the start are still open.</summary>
    internal bool IsAskingAtStart => !_automaticAsk.IsCompleted;

    /// <summary>
    /// Expects a single type. A combination such as Legal | AdvertisingIdentifier matches no case
    /// and gives a warning and an empty list.
    /// </summary>
    public virtual IReadOnlyCollection<Consent> GetConsents(ConsentType consentType)
    {
        switch (consentType)
        {
            case ConsentType.Legal:
                return [.. _consents.Values.Where(static consent => consent.Type == ConsentType.Legal)];
            case ConsentType.AdvertisingIdentifier:
                // Falls back to Unknown if the service is absent, so the caller still gets exactly
                // one entry.
                var status = Core.GetService<IAdvertisingIdService>()?.GetCachedConsentStatus() ?? ConsentStatus.Unknown;
                return [new Consent(ConsentType.AdvertisingIdentifier, status)];
            default:
                Log.WarningFormat(
                    "{0} {1} invalid '{2}'. {1} method does not support '{2}' parameter in form of bitmask.",
                    nameof(ConsentService), nameof(GetConsents), nameof(consentType));
                return [];
        }
    }

    public virtual ConsentStatus GetConsentStatus(string serviceIdentifier) =>
        _consents.TryGetValue(serviceIdentifier, out var consent) ? consent.Status : ConsentStatus.Unknown;

    /// <summary>
    /// True only if every prioritised type in the mask was asked for. If only Legal was asked,
    /// Legal gives true and Legal | AdvertisingIdentifier gives false.
    /// </summary>
    public virtual bool DidAskForConsent(ConsentType consentType) =>
        consentType != ConsentType.None
        && Array.TrueForAll(ConsentPriority, type => (consentType & type) == 0 || _didAskForConsent.Contains(type));

    public virtual async Task<ConsentViewResult> AskForConsentAsync(ConsentType consentType)
    {
        // Keeps the requested bits that no view covers. A single such bit refuses the whole
        // request before any view is shown.
        var unsupported = consentType & ~_supportedConsentTypes;
        if (unsupported != ConsentType.None)
        {
            Log.ErrorFormat(
                "{0} {1} unable to ask for consent of type '{2}'. Supported consent types are '{3}'. Configure consent views for missing types in '{4}'.",
                nameof(ConsentService),
                nameof(AskForConsentAsync),
                unsupported,
                _supportedConsentTypes,
                nameof(ConsentConfigNode)
            );
            return Fail("Unable to ask for consent. Unsupported consent type.");
        }
        List<Consent> collected = [];
        Dictionary<ConsentType, string> errors = [];
        // One shared bit is enough to select a view, so a view configured for two types is shown,
        // once, when either is requested. The list order puts views for legal consent first.
        foreach (var info in _consentViewInfos.Where(info => (info.ConsentTypes & consentType) != 0).ToArray())
        {
            Log.InfoFormat(
                "{0} {1} for type {2} using view {3}.",
                nameof(ConsentService), nameof(AskForConsentAsync), info.ConsentTypes, info.ViewType.Name);
            var view = (IConsentView)ReflectionUtility.CreateInstance(info.ViewType)!;
            // All types configured for the view must be among those it supports, even the ones
            // that aren't part of this request.
            if ((info.ConsentTypes & ~view.SupportedConsentTypes) != 0)
            {
                Log.ErrorFormat(
                    "{0} {1} '{2}' does not support consent types '{3}'. Asking for consent type '{4}' failed. Fix configuration in '{5}'.",
                    nameof(ConsentService),
                    nameof(AskForConsentAsync),
                    info.ViewType.Name,
                    consentType & ~view.SupportedConsentTypes,
                    consentType,
                    nameof(ConsentConfigNode)
                );
                return Fail("Configuration error. Invalid consent type for view.");
            }
            // Recorded before the view is shown, so a view that fails or is still open already
            // counts as asked.
            _didAskForConsent.UnionWith(ConsentPriority.Where(type => (view.SupportedConsentTypes & type) != 0));
            var result = await Ask(view.Show);
            Log.Info(() => Describe(info, result));
            if (result.IsSuccessful)
            {
                collected.AddRange(result.Consents ?? []);
                continue;
            }
            AskForConsentFailed?.Invoke(result.Error!);
            // The key is the view's whole mask, which can hold more types than were requested.
            errors[info.ConsentTypes] = result.Error!;
        }
        // Runs after the last view, so listeners hear of the answers only when all screens are
        // done. Answers from successful views are applied even if another view failed.
        ApplyConsentChange(collected);
        return errors.Count == 0
            ? new ConsentViewResult(collected)
            : new ConsentViewResult(collected, "Error while showing consents in at least one consent view.", errors);
    }

    public virtual async Task<ConsentViewResult> OpenConsentManagementAsync()
    {
        // Needs a view that is configured for Legal alone. One that is configured for Legal |
        // AdvertisingIdentifier isn't found here.
        if (_consentViewInfos.Find(static info => info.ConsentTypes == ConsentType.Legal) is not { } info)
            return new ConsentViewResult("Unable to open consent management: legal consent view is not configured.");
        var view = (IConsentView)ReflectionUtility.CreateInstance(info.ViewType)!;
        var result = await Ask(view.ShowLegalConsentManagement);
        if (result.IsSuccessful)
            ApplyConsentChange(result.Consents ?? []);
        return result;
    }

    protected override void Initialize()
    {
        // Without the node, no type becomes supported, so later calls to AskForConsentAsync fail
        // with an error result.
        if (Core.Config?.ContainsPropertyTreeKey(ConsentConfigNode.NodeKey) != true)
        {
            Log.ErrorFormat("'{0}' is not set up. This is required for {1} to work.", nameof(ConsentConfigNode), nameof(ConsentService));
            return;
        }
        var node = Core.Config.GetDeserializedPropertyTree<ConsentConfigNode>(ConsentConfigNode.NodeKey).OrNone();
        var configurations = node?.consentTypeViewConfigurations?.FindAll(static configuration => configuration is not null);
        BuildViewInfos(configurations ?? []);
        // Must follow BuildViewInfos, because the request is checked against
        // _supportedConsentTypes right away. The task is kept only for IsAskingAtStart and failure
        // logging.
        _automaticAsk = AskForConsentAutomatically(configurations);
        _automaticAsk.LogFailure();
    }

    /// <summary>
    /// Clears what Initialize builds up, since BuildViewInfos only adds bits to
    /// _supportedConsentTypes. The answers in _consents are kept.
    /// </summary>
    protected override void Deinitialize()
    {
        _consentViewInfos = [];
        _supportedConsentTypes = ConsentType.None;
        _didAskForConsent.Clear();
    }

    /// <summary>
    /// Gives the position of the first type in ConsentPriority that the mask contains: Legal gives
    /// 0, AdvertisingIdentifier 1, both together 0. A mask with neither sorts last.
    /// </summary>
    private static int GetPriority(ConsentType types)
    {
        var index = Array.FindIndex(ConsentPriority, type => (types & type) != 0);
        return index < 0 ? int.MaxValue : index;
    }

    private static string Describe(ConsentViewInfo info, ConsentViewResult result)
    {
        var text = new StringBuilder(
            $"{nameof(ConsentService)} {nameof(AskForConsentAsync)} for type {info.ConsentTypes} using view {info.ViewType.Name}. Result is "
        );
        if (!result.IsSuccessful)
            return text.Append($"an error: '{result.Error}'.").ToString();
        foreach (var consent in result.Consents ?? [])
            text.Append($"\n{consent.Type} : {consent.ServiceIdentifier} : {consent.Status}");
        return text.ToString();
    }

    private void BuildViewInfos(List<ConsentTypeViewConfiguration> configurations)
    {
        OrderedDictionary<string, ConsentViewInfo> infos = [];
        foreach (var configuration in configurations)
        {
            var name = configuration.consentViewTypeName;
            if (string.IsNullOrEmpty(name))
                continue;
            // Entries with the same view name share one info. Two entries for one name, with Legal
            // and AdvertisingIdentifier, become a single view with both types.
            if (!infos.TryGetValue(name, out var info))
            {
                // Makes sure that the name belongs to a consent view, because it comes from the configuration.
                if (ReflectionUtility.GetTypeIncludingFormerNames(name) is not { } type || !type.IsAssignableTo(typeof(IConsentView)))
                {
                    Log.ErrorFormat(
                        "{0} consent view type '{1}' not found. Check '{2}'.", nameof(ConsentService), name, nameof(ConsentConfigNode));
                    continue;
                }
                infos.Add(name, info = new ConsentViewInfo(type));
            }
            info.ConsentTypes |= configuration.consentType;
            _supportedConsentTypes |= configuration.consentType;
        }
        // OrderBy is stable, so views of equal priority keep the order of the configuration.
        _consentViewInfos = [.. infos.Values.OrderBy(static info => GetPriority(info.ConsentTypes))];
    }

    /// <summary>
    /// Joins the types of all automatic entries into one request, so that the views follow each
    /// other in priority order instead of opening at the same time.
    /// </summary>
    private async Task AskForConsentAutomatically(List<ConsentTypeViewConfiguration>? configurations)
    {
        Log.InfoFormat("{0} {1}", nameof(ConsentService), nameof(AskForConsentAutomatically));
        var types = ConsentType.None;
        foreach (var configuration in configurations ?? [])
            if (configuration.askForConsentAutomatically && !string.IsNullOrEmpty(configuration.consentViewTypeName))
                types |= configuration.consentType;
        if (types != ConsentType.None)
            await AskForConsentAsync(types);
    }

    /// <summary>
    /// Stores and reports the answers in two passes. Three legal answers raise ConsentStatusChanged
    /// three times and then ConsentChanged(Legal) once.
    /// </summary>
    private void ApplyConsentChange(IReadOnlyList<Consent> consents)
    {
        List<ConsentType> changed = [];
        foreach (var consent in consents)
        {
            if (!changed.Contains(consent.Type))
                changed.Add(consent.Type);
            if (!string.IsNullOrEmpty(consent.ServiceIdentifier))
                _consents[consent.ServiceIdentifier] = consent;
            ConsentStatusChanged?.Invoke(consent.Type, consent.ServiceIdentifier, consent.Status);
        }
        // Waits for the first loop, so that a ConsentChanged handler that calls GetConsents sees
        // all the new answers.
        foreach (var type in changed)
            ConsentChanged?.Invoke(type);
    }

    // Shows one consent screen. If it can't be shown, the player's answers on the other screens are still kept.
    private static async Task<ConsentViewResult> Ask(Func<Task<ConsentViewResult>> show)
    {
        // Covers the call as well as the await, so an exception thrown before a task is returned
        // also becomes an error result.
        try
        {
            return await show();
        }
        catch (Exception error)
        {
            Log.ErrorFormat("A consent view could not be shown.\n{0}", error);
            return new ConsentViewResult($"{error.GetType().Name}: {error.Message}");
        }
    }

    private ConsentViewResult Fail(string error)
    {
        AskForConsentFailed?.Invoke(error);
        return new ConsentViewResult(error);
    }

    /// <summary>A consent screen and all consent types that it is configured for.</summary>
    private sealed class ConsentViewInfo(Type viewType)
    {
        public Type ViewType => viewType;

        public ConsentType ConsentTypes { get; set; }
    }
}
