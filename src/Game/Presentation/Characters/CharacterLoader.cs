/*
 * Builds the figures in Created and hands them out through lists and properties. The order there
 * matters: _NightMode decides whether Make adds a shadow, and _WicketKeeperIndex decides which
 * fielder gets the keeper's template, so both are set before a figure is made. The toss figures
 * are the exception, made when they are first read. Batsmen who aren't needed are parked high
 * above the ground rather than switched off.
 */
using Game.Match;

namespace Game.Presentation.Characters;

/// <summary>Makes every figure that a match needs, and dresses it as the cricketer it stands for.</summary>
public sealed partial class CharacterLoader : Component
{
    public const int FieldingSide = 11;

    private const float OutOfView = 1000;

    /// <summary>0 and 1 are the general batsmen, 2 the star when he plays.</summary>
    public List<SceneObject> mList_BatsmanGO = [];

    /// <summary>The fielding side, by place in the team.</summary>
    public SceneObject[] mList_FielderGO = new SceneObject[FieldingSide];

    /// <summary>The discs under everybody's feet at night.</summary>
    public List<SceneObject> mList_Shadow = [];
    public SceneObject? mUmpireGO;
    public SceneObject? mLegUmpireGO;
    public SceneObject? mTossPlayerFirst;
    public SceneObject? mTossPlayerSecond;

    /// <summary>The batsman in the nets, and his left-handed twin.</summary>
    public SceneObject? _BatsManPracticeGO;
    public SceneObject? _BatsManPracticeGO_Left;
    public bool _NightMode;

    /// <summary>
    /// -1 means not chosen yet; SetWicketKeeperIndex acts only in that state.
    /// </summary>
    private int _WicketKeeperIndex = -1;
    private CharacterVariation variation = null!;

    public List<SceneObject> List_BatsmanGO => mList_BatsmanGO;

    public SceneObject[] List_FielderGO => mList_FielderGO;

    public List<SceneObject> List_Shadow => mList_Shadow;

    public SceneObject? UmpireGO => mUmpireGO;

    public SceneObject? LegUmpireGO => mLegUmpireGO;

    /// <summary>
    /// Null when there is no umpire or when he was made without a shadow, as happens while
    /// _NightMode is false.
    /// </summary>
    public SceneObject? UmpireShadow => mUmpireGO?.GetComponent<CricketCharacter>()?._BlobShadow;

    public SceneObject? LegUmpireShadow => mLegUmpireGO?.GetComponent<CricketCharacter>()?._BlobShadow;

    /// <summary>
    /// Reading makes the figure, so DestroyTossRelatedModels goes through the field instead: it
    /// would otherwise create one just to destroy it.
    /// </summary>
    public SceneObject TossPlayerFirst => mTossPlayerFirst ??= MakeTossPlayer("TossPlayerFirst");

    public SceneObject TossPlayerSecond => mTossPlayerSecond ??= MakeTossPlayer("TossPlayerSecond");

    public int GetWKIndex() => _WicketKeeperIndex;

    protected override void Created()
    {
        variation = Object.GetComponent<CharacterVariation>() ?? Object.AddComponent<CharacterVariation>();
        var match = ProfileManager.Instance.mCurrPlayingMatchData;
        var isPractice = ProfileManager.Instance.mCurrGameMode == GameMode.PRACTICE;
        _NightMode = match?._StadiumSceneName.Contains("_Night", StringComparison.Ordinal) == true;
        SetWicketKeeperIndex(match?.GetOppoTeamInfo());
        MakeFieldingSide(isPractice ? CharacterTemplates.PracticeFielder : CharacterTemplates.Fielder);
        MakeBatsmen(isPractice);
        mLegUmpireGO = Make(CharacterTemplates.Umpire, "LegUmpire");
        mUmpireGO = Make(CharacterTemplates.Umpire, "Umpire");
    }

    /// <summary>The first keeper of the eleven, or the second man when nobody keeps. Set once.</summary>
    public void SetWicketKeeperIndex(TeamDataContainer? team)
    {
        if (_WicketKeeperIndex >= 0)
            return;
        // FindIndex gives -1 for no team, an empty list or no keeper, and a place past the eleven
        // is no use either: -1 and 12 both become 1, while 6 stays 6.
        var keeper = Array.FindIndex(team?.GetCricketerList() ?? [], static cricketer => cricketer._PlayingMode == Cricketer.Mode.WICKET_KEEPER);
        _WicketKeeperIndex = keeper is >= 0 and < FieldingSide ? keeper : 1;
    }

    /// <summary>The keeper's figure goes to another place in the team.</summary>
    public void SwapWKAfterChooseBowling(int index)
    {
        (mList_FielderGO[index], mList_FielderGO[_WicketKeeperIndex]) = (mList_FielderGO[_WicketKeeperIndex], mList_FielderGO[index]);
        // Set only after the swap, which still needs the keeper's old place. With the keeper at 1
        // and index 6, figures 1 and 6 change places and 6 becomes the keeper's.
        _WicketKeeperIndex = index;
    }

    /// <summary>
    /// The two that are kept aren't brought back into view here; they stay where they are.
    /// </summary>
    public void HideOtherBatsmanModel(int striker, int nonStriker)
    {
        for (var index = 0; index < mList_BatsmanGO.Count; index++)
            if (index != striker && index != nonStriker)
                Park(mList_BatsmanGO[index]);
    }

    public void DestroyTossRelatedModels()
    {
        mTossPlayerFirst?.Destroy();
        mTossPlayerSecond?.Destroy();
        // Cleared so that the next read of either property makes a new figure instead of handing
        // out a destroyed one.
        mTossPlayerFirst = mTossPlayerSecond = null;
    }

    private void MakeFieldingSide(string fielder)
    {
        for (var index = 0; index < FieldingSide; index++)
            mList_FielderGO[index] = Make(index == _WicketKeeperIndex ? CharacterTemplates.WicketKeeper : fielder, $"fielder {index}");
    }

    private void MakeBatsmen(bool isPractice)
    {
        var template = isPractice ? CharacterTemplates.PracticeBatsman
            : ProfileManager.Instance.mCurrGameMode == GameMode.OFFLINE ? CharacterTemplates.OfflineBatsman : CharacterTemplates.Batsman;
        for (var index = 0; index < 2; index++)
        {
            mList_BatsmanGO.Add(Make(template, $"batsman {index}"));
            if (!isPractice)
                Park(mList_BatsmanGO[index]);
        }
        if (!isPractice)
            return;
        // The same object as slot 0. The left-handed twin is kept out of the list, so
        // HideOtherBatsmanModel doesn't reach him.
        _BatsManPracticeGO = mList_BatsmanGO[0];
        _BatsManPracticeGO_Left = Make(template, "left-handed batsman");
        Park(_BatsManPracticeGO_Left);
    }

    private SceneObject MakeTossPlayer(string name) => Make(CharacterTemplates.Fielder, name);

    private SceneObject Make(string template, string name)
    {
        var figure = CharacterTemplates.Create(template, Object);
        figure.Name = name;
        if (_NightMode)
            CreateShadowFor(figure);
        return figure;
    }

    /// <summary>
    /// Only the height changes, so the figure keeps its place on the ground plane and the way it
    /// faces.
    /// </summary>
    private static void Park(SceneObject figure) =>
        figure.Transform.Place(figure.Transform.Position with { Y = OutOfView }, figure.Transform.Rotation);
}
