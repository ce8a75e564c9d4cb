using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Strategies;

/// <summary>
/// Windows and their elements. The nodes search the view of the entity that runs the graph, or the
/// part of a view given by their port. They return null when there is no such element.
/// </summary>
[Nodes]
public static class UiNodes
{
    [Documentation("Strategy", "UI", "Zelt", "Shows a window")]
    public static void ExecuteShowUICommandNode(Entity entity, int UIViewType) =>
        entity.World.Command(new ShowUICommand { UIViewType = UIViewType });

    [Documentation("Strategy", "UI", "Zelt", "Hides this window, whatever its type")]
    public static void HideUINode([OrSelf] Entity AdditionalEntity) => AdditionalEntity.Command(new HideUICommand());

    [Documentation("Strategy", "UI", "Zelt", "A part of the view that has elements of its own")]
    public static UIAccessMonoComponent? GetUIAccessNode(
        Entity entity, UIAccessIdentifier UIAccessIdentifier, GenericNode<UIAccessMonoComponent?>? AdditionalAccess = null) =>
        ViewOf(entity, AdditionalAccess)?.GetUIAccess(UIAccessIdentifier);

    [Documentation("Strategy", "UI", "Zelt", "A part of the view that has elements of its own; another node gives its identifier")]
    public static UIAccessMonoComponent? GetUIAccessNodeGeneric(
        Entity entity, int ID, GenericNode<UIAccessMonoComponent?>? AdditionalAccess = null) =>
        ViewOf(entity, AdditionalAccess)?.GetUIAccess(ID);

    [Documentation("Strategy", "Zelt", "Actor", "An actor of the view, by its identifier")]
    public static Actor? GetActorNode(
        Entity entity, UIAccessIdentifier UIAccessIdentifier, GenericNode<UIAccessMonoComponent?>? AdditionalUIAcccess = null) =>
        ViewOf(entity, AdditionalUIAcccess)?.GetActor(UIAccessIdentifier);

    [Documentation("Strategy", "UI", "Zelt", "A button of the view, by its identifier")]
    public static Button? GetButtonNode(
        Entity entity, UIAccessIdentifier AccessIdentifier, GenericNode<UIAccessMonoComponent?>? AdditionalProvider = null) =>
        ViewOf(entity, AdditionalProvider)?.GetButton(AccessIdentifier);

    [Documentation("Strategy", "Zelt", "UI", "A picture of the view, by its identifier")]
    public static Image? GetImage(
        Entity entity, UIAccessIdentifier AccessIdentifier, GenericNode<UIAccessMonoComponent?>? AdditionalProvider = null) =>
        ViewOf(entity, AdditionalProvider)?.GetImage(AccessIdentifier);

    [Documentation("Strategy", "Zelt", "UI", "A rectangle of the view, by its identifier")]
    public static CanvasRect? GetRectTransform(
        Entity entity, int GetAccessID, GenericNode<UIAccessMonoComponent?>? AdditionalProvider = null) =>
        ViewOf(entity, AdditionalProvider)?.GetRectTransform(GetAccessID);

    [Documentation("Strategy", "Zelt", "UI", "A text of the view, by its identifier")]
    public static Label? GetRichText(
        Entity entity, UIAccessIdentifier AccessIdentifier, GenericNode<UIAccessMonoComponent?>? AdditionalProvider = null) =>
        ViewOf(entity, AdditionalProvider)?.GetRichTextUGUI(AccessIdentifier);

    [Documentation("Strategy", "Zelt", "The scene object of a script that another node gives")]
    public static SceneObject? GetGameObjectMetaNode(Entity entity, IGenericNode<Script?> GetComponentFromNode) =>
        GetComponentFromNode.Value(entity)?.Host;

    [Documentation("Strategy", "Zelt", "UI", "How much of a picture is shown")]
    public static float GetImageFillAmount(Image Image) => Image.Fill;

    [Documentation("Strategy", "Zelt", "UI", "Sets how much of a picture is shown")]
    public static void SetImageFillAmountNode(Image Image, float Progress) => Image.Fill = Progress;

    [Documentation("Strategy", "Zelt", "UI", "Changes the sprite of a picture")]
    public static void SetImageSprite(Entity entity, Image Image, GenericNode<Sprite> Sprite) => Image.Sprite = Sprite.Value(entity);

    [Documentation("Strategy", "Zelt", "UI", "Sets the text of a label")]
    public static void SetRichText(Label RichText, string Text) => RichText.Text = Text;

    [Documentation("Strategy", "UI", "Zelt", "Goes on at another node whenever the button is pressed")]
    public static void ReactOnButtonByNode(Entity entity, Button Button, [Later] IDecisionNode ReactionNode) =>
        GraphClicks.On(Button).Add(entity, ReactionNode.Begin);

    [Documentation("Strategy", "UI", "Zelt", "Runs a graph whenever the button is pressed")]
    public static void ReactOnButtonByStrategy(Entity entity, Button Button, [Later] BaseStrategy StrategyOnClick) =>
        GraphClicks.On(Button).Add(entity, StrategyOnClick.Begin);

    private static UIAccessMonoComponent? ViewOf(Entity entity, GenericNode<UIAccessMonoComponent?>? other) =>
        other is null ? entity.GetOrAddComponent<UIAccessProviderComponent>().Get : other.Value(entity);
}

/// <summary>
/// The reactions of graphs to clicks on one button. A window runs its graph each time it is shown, but a click must still count only once.
/// </summary>
internal sealed class GraphClicks : Script
{
    private readonly List<(AliveEntity Entity, Action<Entity> Reaction)> reactions = [];

    public static GraphClicks On(Button button)
    {
        if (button.Host.Get<GraphClicks>() is { } clicks)
            return clicks;

        clicks = button.Host.Add<GraphClicks>();
        button.Clicked += clicks.React;
        return clicks;
    }

    public void Add(Entity entity, Action<Entity> reaction)
    {
        reactions.RemoveAll(static entry => !entry.Entity.IsAlive);
        if (!reactions.Contains((entity.GetAliveEntity(), reaction)))
            reactions.Add((entity.GetAliveEntity(), reaction));
    }

    private void React()
    {
        // A copy, since a reaction may add others.
        foreach (var (entity, reaction) in reactions.ToArray())
        {
            if (entity.IsAlive)
                reaction(entity.Entity);
        }
    }
}
