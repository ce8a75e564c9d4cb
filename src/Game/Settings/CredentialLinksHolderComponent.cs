using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Holder", "The pages to which the game's windows lead")]
public sealed class CredentialLinksHolderComponent : BaseComponent, IWorldSingleComponent
{
    [Stored] private string privacyPolicyLink = "";
    [Stored] private string supportLink = "";

    public string PrivacyPolicyLink => privacyPolicyLink;

    public string SupportLink => supportLink;
}
